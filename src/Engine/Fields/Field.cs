namespace Engine;

/// <summary>
/// A piece of land to fight on under its sky, all in one <see cref="Mood"/>. Its court lies at the object's origin, its far
/// edge ahead of the object.
/// </summary>
public sealed class Field : Component
{
    /// <summary>Where the land ends on the right and left, and towards the viewer.</summary>
    internal const float HalfWidth = 8, Depth = 8.5f;

    public Mood Mood { get; set; }

    /// <summary>What stands on it: a text file of <c>fields/</c>, a line for each kind as <see cref="Scenery.Build"/> reads it.</summary>
    public string Things { get; set; } = "fields/court";

    /// <summary>
    /// With a distance, four such fields lie that far from the object's origin. Each looks away from it, and their paths meet
    /// there.
    /// </summary>
    public float Ring { get; set; }

    protected internal override void OnStarted()
    {
        Mood.Shine();
        var things = Scenery.Build(Mood.Line, DataLine.Read(Resources.Load<string>(Things + ".txt") ?? throw new InvalidDataException($"There is no {Things}.txt")));
        New<Ground>("Ground").Show(this, things);
        New<Sky>("Sky").Mood = Mood;
        for (var i = 0; i < (Ring > 0 ? 4 : 1); i++)
        {
            var turn = Quaternion.FromAngles(0, i * 90, 0);
            var at = turn * new Vector3(0, 0, Ring);
            Put(New<Scenery>("Things"), at, turn * Quaternion.FromAngles(0, 180, 0)).Things = things;
            Put(New<MeshRenderer>("Mist"), at, turn).Mesh = Land.Mist(Mood["mist"]);
            if (Ring > 0)
                Put(New<MeshRenderer>("Mist"), Vector3.Zero, turn * Quaternion.FromAngles(0, 45, 0)).Mesh = Land.MistBetween(Mood["mist"]);
        }
    }

    protected internal override void OnDestroyed() => Lighting.Reset();

    static T Put<T>(T thing, Vector3 at, Quaternion turn) where T : Component
    {
        (thing.Place.LocalPosition, thing.Place.LocalRotation) = (at, turn);
        return thing;
    }

    T New<T>(string name) where T : Component, new() => new SceneObject(name, Place) { Layer = Object.Layer }.Add<T>();
}
