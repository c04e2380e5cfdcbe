namespace ContentBuilder.Tables;

/// <summary>A table's row with the place it was read from.</summary>
readonly record struct Row(string File, int Line, object[] Values);
