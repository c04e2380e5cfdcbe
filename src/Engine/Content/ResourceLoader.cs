namespace Engine;

/// <summary>
/// Loads a resource of one kind, or returns null. <paramref name="read"/> returns the bytes of a file in the same store, or null if it
/// is missing; "Audio/click" matches any extension, "Audio/click.qoa" only that file.
/// </summary>
public delegate object? ResourceLoader(string path, Func<string, byte[]?> read);
