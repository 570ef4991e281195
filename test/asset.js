module.exports = 1; // What a bundled picture or font is to the code: a number.
