using System.Diagnostics;

namespace Trials;

/// <summary>A small file system of its own at a folder.</summary>
sealed class Disk : IDisposable
{
    readonly string folder;

    Disk(string folder, string[] arguments)
    {
        this.folder = folder;
        Run("mount", [.. arguments, folder]);
        AppDomain.CurrentDomain.ProcessExit += Unmount; // Somebody may stop the program.
    }

    public static Disk InMemory(string folder, int megabytes) => new(folder, ["-t", "tmpfs", "-o", $"size={megabytes}m", "tmpfs"]);

    /// <summary>The image holds what has reached the disk, as a power cut would leave it.</summary>
    public static Disk OfImage(string folder, string image) => new(folder, ["-o", "loop", image]);

    public static string MakeImage(string image, int megabytes)
    {
        using (var file = File.Create(image))
            file.SetLength((long)megabytes << 20);
        Run("mkfs.ext4", "-q", image);
        return image;
    }

    public void MakeReadOnly() => Run("mount", "-o", "remount,ro", folder);

    /// <summary>Returns the file that takes up the rest.</summary>
    public string Fill()
    {
        var filler = Path.Combine(folder, "filler");
        using var file = new FileStream(filler, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        foreach (var size in (int[])[1 << 20, 4096])
        {
            try
            {
                while (true)
                    file.Write(new byte[size]);
            }
            catch (IOException)
            {
                // Full.
            }
        }
        return filler;
    }

    public void Dispose()
    {
        AppDomain.CurrentDomain.ProcessExit -= Unmount;
        Unmount();
    }

    void Unmount(object? sender = null, EventArgs? e = null) => Run("umount", "--lazy", folder);

    public static void Run(string program, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardError = true })!;
        var error = process.StandardError.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"{program}: {error}");
    }
}
