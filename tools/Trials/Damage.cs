namespace Trials;

/// <summary>What crashes, disks and other programs do to a file.</summary>
static class Damage
{
    const int Page = 4096;

    public static readonly (string Name, Action<string> Do)[] All =
    [
        ("half is gone", file => Write(file, bytes => bytes[..(bytes.Length / 2)])),
        ("rubbish", file => Write(file, bytes => { new Random(1).NextBytes(bytes); return bytes; })),
        ("zeros", file => Write(file, bytes => new byte[bytes.Length])),
        ("one bad page", file => Write(file, SpoilPage)),
        ("empty", file => Write(file, _ => [])),
        ("deleted", File.Delete),
    ];

    /// <summary>A kill can come just when there is no such file.</summary>
    static void Write(string file, Func<byte[], byte[]> change)
    {
        if (File.Exists(file))
            File.WriteAllBytes(file, change(File.ReadAllBytes(file)));
    }

    static byte[] SpoilPage(byte[] bytes)
    {
        var page = Random.Shared.Next(bytes.Length / Page) * Page;
        Random.Shared.NextBytes(bytes.AsSpan(page, Math.Min(Page, bytes.Length - page)));
        return bytes;
    }
}
