import type { Person } from './Person';
import { Skin } from './tones';

/** Colleagues to start from: `{ ...cast.mentor, top: … }`. */
export const cast = {
  analyst: {
    build: 'slim',
    skin: Skin.light,
    hair: { style: 'ponytail', color: '#7a3b22' },
    top: { style: 'sweater', color: '#FFB63D', under: '#fff' },
    bottom: { style: 'cropped', color: '#2F4274' },
    shoes: { style: 'sneaker', color: '#F2645A' },
  },
  director: {
    build: 'broad',
    skin: Skin.deep,
    hair: { style: 'crop', color: '#231c26' },
    beard: '#231c26',
    top: { style: 'jacket', color: '#3F5A94', tie: '#F2645A' },
    bottom: { style: 'trousers', color: '#2F4274' },
    shoes: { style: 'flat', color: '#5E4738' },
  },
  trainer: {
    build: 'curvy',
    skin: Skin.brown,
    hair: { style: 'curly', color: '#2d2028' },
    top: { style: 'tee', color: '#1FB5A8' },
    bottom: { style: 'skirt', color: '#1FB5A8' },
    shoes: { style: 'heel', color: '#842263' },
  },
  mentor: {
    build: 'stout',
    skin: Skin.fair,
    hair: { style: 'receding', color: '#aeb2bd' },
    glasses: '#3a4449',
    isOlder: true,
    top: { style: 'shirt', color: '#8BB9EE', sleeves: 'rolled' },
    bottom: { style: 'trousers', color: '#596275', belt: '#3b2d29' },
    shoes: { style: 'flat', color: '#3b2d29' },
  },
  trainee: {
    build: 'medium',
    skin: Skin.tan,
    hair: { style: 'quiff', color: '#33262b' },
    top: { style: 'tee', color: '#F2645A' },
    bottom: { style: 'trousers', color: '#3F5A94' },
    shoes: { style: 'sneaker', color: '#FFB63D' },
  },
  engineer: {
    build: 'slim',
    skin: Skin.tan,
    hair: { style: 'headscarf', color: '#9B4A8C' },
    top: { style: 'sweater', color: '#C9B6F2' },
    bottom: { style: 'trousers', color: '#3d3a63' },
    shoes: { style: 'flat', color: '#9B4A8C' },
  },
} satisfies Record<string, Person>;
