namespace Server.Game;

/// <summary>What the tour lets happen to a request in place of its answer.</summary>
enum Trouble
{
    None,
    Refused,
    CutOff,

    /// <summary>The connection breaks after the server has carried the request out.</summary>
    AnswerLost,
}
