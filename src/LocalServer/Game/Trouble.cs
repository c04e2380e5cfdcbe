namespace Server.Game;

/// <summary>What the tour lets happen to a request in place of its handler.</summary>
enum Trouble
{
    None,
    Refused,
    CutOff,
}
