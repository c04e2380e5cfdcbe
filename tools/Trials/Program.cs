/*
 * Serves both as the runner of the trials and as the processes that they start. Main first looks
 * for a role in the arguments and, if it finds one, plays it and returns its exit code. Otherwise
 * it reads the options, plays the chosen trials one after another and prints a table row for each.
 * It returns 0 if nothing was lost, 1 after a loss and 2 for an unknown trial name.
 */
using System.Text;
using GameClient;

namespace Trials;

/// <summary>
/// Treats the game badly and prints what a player has lost by it: one line for each trial. It plays in processes of its own, which it
/// can kill.
/// </summary>
static class Program
{
    static string Help => $"""
        Usage: Trials [--times NUMBER] [TRIAL …]

          --times  how often each trial is played; 1 by default

        Trials:
        {string.Join('\n', Trial.All.Select(trial => $"  {trial.Name,-20}{trial.What}"))}
        """;

    static int Main(string[] arguments)
    {
        Console.OutputEncoding = Encoding.UTF8;
        App.ContentFolder = BuiltContent.Folder;
        // OtherProcess starts this same assembly with these words in front, so they must be
        // matched before the arguments are taken for trial names.
        switch (arguments)
        {
            case [OtherProcess.Player, var folder, var requests]: return Script.Play(folder, int.Parse(requests));
            case [OtherProcess.Walk, ..]: return Tour.Program.Main(arguments);
            case [OtherProcess.Guest, var folder, var content]: return Guest.Play(folder, content);
            case [OtherProcess.Visitor, var folder, var server, .. var window]: return Visitor.Play(folder, server, window is [Visitor.InWindow]);
        }

        if (arguments.Contains("--help"))
        {
            Console.WriteLine(Help);
            return 0;
        }
        var times = 1;
        var names = arguments;
        // With "--times 3 Kill", times is 3 and names is [Kill]. If the number can't be read,
        // "--times" stays among the names, and the check below prints the help and returns 2.
        if (arguments is ["--times", var number, ..] && int.TryParse(number, out times))
            names = arguments[2..];
        if (names.Except(Trial.All.Select(trial => trial.Name)).Any())
        {
            Console.Error.WriteLine(Help);
            return 2;
        }

        Console.WriteLine("| Trial | Tried | How often | Lost |\n|---|---|---|---|");
        var isSafe = true;
        foreach (var trial in Trial.All.Where(trial => names.Length == 0 || names.Contains(trial.Name)))
        {
            // The reason for leaving a trial out stands in the column of losses, with 0 as its
            // count, and does not make the exit code 1.
            var lost = trial.WhyNot() ?? trial.Play(times);
            isSafe &= lost == Trial.Nothing || trial.WhyNot() is not null;
            Console.WriteLine($"| {trial.Name} | {trial.What} | {(trial.WhyNot() is null ? times : 0)} | {lost} |");
        }
        return isSafe ? 0 : 1;
    }
}
