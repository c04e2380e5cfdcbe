namespace Engine;

/// <summary>Resources that came later: an archive of the same files as the built-in store.</summary>
public sealed class ResourcePack : EngineObject
{
    ResourcePack() { }

    /// <summary>None when the bytes are no pack.</summary>
    public static ResourcePack? Open(byte[] bytes) => throw new NotImplementedException();
    public static Loading<ResourcePack> OpenInBackground(byte[] bytes) => throw new NotImplementedException();

    public IReadOnlyCollection<string> Paths => throw new NotImplementedException();
    public IReadOnlyCollection<string> Scenes => throw new NotImplementedException();
    public T? Load<T>(string path) where T : class => throw new NotImplementedException();
    public object? Load(string path, Type type) => throw new NotImplementedException();

    /// <summary>Closes the pack; loaded objects stay alive unless told otherwise.</summary>
    public void Unload(bool withObjects = false) => throw new NotImplementedException();
}
