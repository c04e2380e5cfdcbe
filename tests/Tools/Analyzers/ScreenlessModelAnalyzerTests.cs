/*
 * Checks that a model may name a screen only if the exceptions list it.
 */
using Analyzers;

namespace Tests;

public class ScreenlessModelAnalyzerTests
{
    const string Code = """
        namespace GameUI { class Board { public static void Show() { } } }
        namespace GameClient { class Model { void Tell() => GameUI.Board.Show(); } class Other { } }
        """;

    /// <summary>
    /// Listing Other, which names no screen, is an error too, GAME2; the line starting with # is
    /// skipped.
    /// </summary>
    [Theory]
    [InlineData("", "GAME1")]
    [InlineData("Model", null)]
    [InlineData("# a comment\nModel\nOther", "GAME2")]
    public async Task LetsOnlyTheListedModelsNameScreens(string exceptions, string? error) =>
        Assert.Equal(error is null ? [] : [error], await Inspection.Of(new ScreenlessModelAnalyzer(), ("ModelsThatNameScreens.txt", exceptions), ("", Code)));
}
