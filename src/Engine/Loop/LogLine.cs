/*
 * Carries one log entry to the subscribers; About may be null.
 */
namespace Engine;

public readonly record struct LogLine(LogLevel Level, string Text, object? About);
