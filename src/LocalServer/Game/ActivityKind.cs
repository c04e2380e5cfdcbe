namespace Server.Game;

/// <summary>The values of an activity's "Type" that the server has rules for.</summary>
enum ActivityKind { LuckyCat = 2, Devotion = 7 }
