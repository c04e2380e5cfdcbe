/*
 * Carries the file and line of an unreadable score to the build report.
 */
namespace ContentBuilder.Sounds;

sealed class ScoreException(string file, int line, string text) : Exception(text)
{
    public string File { get; } = file;
    public int Line { get; } = line;
}
