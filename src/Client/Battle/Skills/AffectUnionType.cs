namespace Game;

/// <summary>Which side a skill affects, seen from its user.</summary>
public enum AffectUnionType { Self, Ally, Enemy, None = 100 }
