namespace GameUI;

/// <summary>The kinds of cards. The codes in a floor's grid are other numbers: see <see cref="MazeCardFactory"/>.</summary>
public enum MazeType { Trap, NoWay, RewardBox, CantSee, Boss, Way, Monster }
