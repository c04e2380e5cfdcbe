/*
 * Carries the line of a mistake up to Table, which reports it.
 */
namespace ContentBuilder.Tables;

sealed class CsvException(int line, string text) : Exception(text)
{
    public int Line { get; } = line;
}
