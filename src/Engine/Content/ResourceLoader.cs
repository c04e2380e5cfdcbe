namespace Engine;

/// <summary>
/// Makes a resource of one kind from its path, or returns none. <paramref name="read"/> gives the bytes of a file of the same
/// store: "Audio/click" finds any file of that name, "Audio/click.qoa" only this one; none for a missing file.
/// </summary>
public delegate object? ResourceLoader(string path, Func<string, byte[]?> read);
