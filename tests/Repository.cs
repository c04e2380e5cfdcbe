/*
 * Finds the repository's root, two levels above the path that the compiler fills in.
 */
using System.Runtime.CompilerServices;

namespace Tests;

static class Repository
{
    public static string Root { get; } = Path.GetDirectoryName(Path.GetDirectoryName(ThisFile()))!;

    static string ThisFile([CallerFilePath] string path = "") => path;
}
