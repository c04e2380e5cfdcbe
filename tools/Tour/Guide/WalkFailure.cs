namespace Tour;

/// <summary>Ends a walk that can't go on.</summary>
sealed class WalkFailure(string message) : Exception(message);
