/*
 * Keys that CharacterVoice compares with each clip's type to choose a sound.
 */
namespace Game;

public enum CharacterVoiceType { die01, open01, show01, skill01, skill02, skill03, voice1, voice2, voice3, run, hit }
