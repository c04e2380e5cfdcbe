/*
 * Numbers the kinds of fight with gaps: Conquest is 6, Tutorial 7, Maze 13.
 */
namespace GameClient;

public enum GameMode { None, Campaign, Trial, Arena, WorldBoss = 5, Conquest, Tutorial, Glory = 9, Mine = 12, Maze }
