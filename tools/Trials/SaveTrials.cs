/*
 * Disturbs a save in many ways and tells what a player would miss afterwards. Most trials lay a
 * prepared save with Progress.Begin, let another process play on it, then stop, kill, copy or
 * damage. The process prints how many requests were answered, and Progress.Missing compares that
 * number with the state found in the save. It must be counted for the same moment as the save, or
 * earlier, or a loss would be reported that never was. ReadOnly and TwoPrograms look only at the
 * folder's lock.
 */
using Desktop;
using Server;

namespace Trials;

/// <summary>What may happen to the file with the players' progress.</summary>
static class SaveTrials
{
    const string Save = "Server.db";

    public static readonly Trial[] All =
    [
        new("Kill", "Killed at any moment while a player draws, sells and counts", Kill),
        new("Copied", $"Only `{Save}` is copied at any moment of the same, and played on", CopyAlone),
        new("PowerCut", "The same with a power cut: only what has reached the disk is left", PowerCut, Mounts: true),
        new("FullDisk", "The disk is full during play, at a kill and at the next start, then free again", FullDisk, Mounts: true),
        new("ReadOnly", "The folder can't be written", ReadOnly, Mounts: true),
        .. from damage in Damage.All
           select new Trial($"Closed-{Word(damage.Name)}", $"`{Save}` closed properly, then: {damage.Name}", (folder, _) => SpoilClosed(folder, damage.Do)),
        .. from damage in Damage.All
           select new Trial($"Killed-{Word(damage.Name)}", $"`{Save}` after a kill: {damage.Name}", (folder, _) => SpoilKilled(folder, damage.Do)),
        new("TwoPrograms", "Two programs on one folder", TwoPrograms),
    ];

    /// <summary>
    /// Keeps the trial's name free of spaces, so that it can be given as one argument. Two damages
    /// with the same first word would share a name and be played together.
    /// </summary>
    static string Word(string name) => name.Split(' ')[0];

    /// <summary>
    /// Script.Play prints the count after each request, with a refusal on a line before it. So "1",
    /// "2", "refused", "2" gives 2, and no lines at all give 0.
    /// </summary>
    static int Answered(string[] lines) => lines.Where(line => !Script.IsRefusal(line)).Select(int.Parse).LastOrDefault();

    /// <summary>Returns the player's process at some moment of its work. It ends where there is nothing more to compare it with.</summary>
    static OtherProcess PlayOn(string folder)
    {
        const int most = 150, longestRequest = 5;
        var game = new OtherProcess(OtherProcess.Player, folder, $"{Progress.Requests}");
        // At most 149 of the 300 requests are awaited, which leaves the process work to do when
        // the caller interferes.
        var enough = Random.Shared.Next(most);
        game.Await(lines => Answered(lines) >= enough);
        // Up to 4 ms more, so that the moment can fall within a request and not just after an
        // answer.
        Thread.Sleep(Random.Shared.Next(longestRequest));
        return game;
    }

    static string? Kill(string folder, int time)
    {
        Progress.Begin(folder);
        using var game = PlayOn(folder);
        // The save may be ahead of the count, if the kill came between a request and its line.
        // Missing accepts that and reports only a save that is behind.
        return Progress.Missing(folder, Answered(game.Kill()));
    }

    static string? CopyAlone(string folder, int time)
    {
        const int copies = 20, pause = 20;
        Progress.Begin(folder);
        using var game = PlayOn(folder);
        // HasEnded serves as the pause of up to 19 ms between copies and also ends the loop when
        // the player is done.
        for (var i = 0; i < copies && !game.HasEnded(Random.Shared.Next(pause)); i++)
        {
            var place = Directory.CreateDirectory(Path.Combine(folder, $"copy{i}")).FullName;
            // Must be read before the copy is made: requests answered during the copying need not
            // be in it.
            var answered = Answered(game.Lines);
            File.Copy(Path.Combine(folder, Save), Path.Combine(place, Save));
            if (Progress.Missing(place, answered) is { } missing)
                return missing;
        }
        return null;
    }

    static string? PowerCut(string folder, int time)
    {
        var image = Disk.MakeImage(Path.Combine(folder, "image"), megabytes: 64);
        var place = Directory.CreateDirectory(Path.Combine(folder, "disk")).FullName;
        int answered;
        using (Disk.OfImage(place, image))
        {
            Progress.Begin(place);
            // Brings the starting save onto the image, so that a loss found later stems from the
            // play and not from laying the save.
            Disk.Run("sync", "-f", place);
            // Declared inside the block, so the process is gone before the disk is released.
            using var game = PlayOn(place);
            game.Stop(); // The copy must hold one moment.
            // Copies the image beneath the mounted file system, so what is still only in memory is
            // left out, as in a power cut.
            File.Copy(image, image + "-cut");
            // The process has been stopped since before the copy and is killed without running on,
            // so this count fits the copied moment.
            answered = Answered(game.Kill());
        }
        using (Disk.OfImage(place, image + "-cut"))
            return Progress.Missing(place, answered);
    }

    static string? FullDisk(string folder, int time)
    {
        using var disk = Disk.InMemory(folder, megabytes: 32);
        Progress.Begin(folder);
        using var game = PlayOn(folder);
        game.Stop(); // On a busy machine it would play on beyond what it is compared with.
        var filler = disk.Fill();
        game.Continue();
        // While requests are refused, the output alternates between "refused" and an unchanged
        // count, so a refusal is among the last two lines.
        game.Await(lines => lines.TakeLast(2).Any(Script.IsRefusal));
        var answered = Answered(game.Kill());
        try
        {
            // The disk is still full here. Failing to open is accepted, but not a report of
            // damage, which would mislead the player.
            new SaveFiles(folder, _ => { }).Dispose();
        }
        catch (DamagedSaveException)
        {
            return "the player is told that the save is damaged";
        }
        catch (Exception)
        {
            // It can't be opened now, and says so.
        }
        File.Delete(filler);
        if (Progress.Missing(folder, answered) is { } missing)
            return missing;
        // Three requests are one draw, one sale and one count, so each kind must work again. End
        // also throws if the process fails.
        using var next = new OtherProcess(OtherProcess.Player, folder, "3");
        return next.End().Any(Script.IsRefusal) ? "the game does not go on" : null;
    }

    static string? ReadOnly(string folder, int time)
    {
        using var disk = Disk.InMemory(folder, megabytes: 32);
        Progress.Begin(folder);
        // Comes after Begin, which has to write the save into the folder.
        disk.MakeReadOnly();
        try
        {
            // Only an IOException passes. Null would mean that another program holds the folder,
            // and a lock would mean that the game starts without noticing.
            return DataFolderLock.Take(folder) is null ? "the player is told that the game is running" : "it went unnoticed";
        }
        catch (IOException)
        {
            return null;
        }
    }

    static string? SpoilClosed(string folder, Action<string> damage)
    {
        const int requests = 20;
        Progress.Begin(folder);
        // The process plays all 20 requests and leaves by itself, so the count is known without
        // reading its lines. End throws if it failed.
        using (var game = new OtherProcess(OtherProcess.Player, folder, $"{requests}"))
            game.End();
        damage(Path.Combine(folder, Save));
        return Progress.Missing(folder, requests);
    }

    static string? SpoilKilled(string folder, Action<string> damage)
    {
        Progress.Begin(folder);
        using var game = PlayOn(folder);
        // The process must be gone before the damage is done, or it could write over it.
        var answered = Answered(game.Kill());
        damage(Path.Combine(folder, Save));
        return Progress.Missing(folder, answered);
    }

    static string? TwoPrograms(string folder, int time)
    {
        using var first = DataFolderLock.Take(folder);
        using var second = DataFolderLock.Take(folder);
        // The first lock is still held when the second is asked for, so the second must be null.
        return first is not null && second is null ? null : "both play, and overwrite each other's save";
    }
}
