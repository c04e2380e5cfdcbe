using Game;

namespace GameUI;

/// <summary>The rig that draws the speaker of one side of a talk. It keeps the models that it has made.</summary>
public sealed class PortraitShow : HeroStage
{
    const float BossScale = .7f;

    static readonly PortraitShow?[] rigs = new PortraitShow?[2];

    public readonly Dictionary<string, CharacterUIShow> PortraitHeroPrefabs = [];
    public Vector3 iniPos = new(0, 4, 18);

    public Camera portraitCamera => characterCamera;
    public Place portraitPos => characterPos;

    /// <summary>The rig of the left (0) or right (1) speaker, made when it is first needed.</summary>
    public static PortraitShow Of(int slot)
    {
        var rig = rigs[slot];
        return rig ? rig : rigs[slot] = Create<PortraitShow>("HeroShow/Portrait");
    }

    /// <summary>Stops the slot's camera, if its rig exists.</summary>
    public static void Hide(int slot)
    {
        if (rigs[slot] is var rig && rig)
            rig.Hide();
    }

    public void IniCameraPos() => SetCameraPos(iniPos);
    public void SetCameraPos(Vector3 point) => portraitCamera.Place.LocalPosition = point;
    public void SetPortraitAngle(Vector3 angles) => portraitPos.Angles = angles;
    public void SetPortraitPos(Vector3 angles) => portraitPos.LocalAngles = angles;
    public void Show() => portraitCamera.Object.Active = true;
    public void Hide() => portraitCamera.Object.Active = false;

    /// <summary>Shows this model alone. Returns null when there is none of that name.</summary>
    public CharacterUIShow? ShowModel(string prefab)
    {
        foreach (var (name, cached) in PortraitHeroPrefabs)
        {
            if (cached)
                cached.Object.Active = false;
            else
                PortraitHeroPrefabs.Remove(name);
        }
        var model = PortraitHeroPrefabs.GetValueOrDefault(prefab);
        if (!model)
            model = NewModel(prefab);
        if (model)
            model.Object.Active = true;
        return model;
    }

    CharacterUIShow? NewModel(string prefab)
    {
        var model = UIInterface.ShowUIHero(prefab, showWeaponPartical: false);
        if (!model)
            return null;
        Dress(model);
        model.Place.Parent = portraitPos;

        // Bosses are enlarged for fights, and would not fit the picture.
        var figure = model.Object.GetBelow<Figure>(hidden: true)!.Place;
        if (figure.LocalScale.Y > 1)
            figure.LocalScale = Vector3.One * BossScale;

        // Light that is made for a whole sky would end at the picture's edges.
        if (model.Object.GetBelow<BossAura>(hidden: true) is var aura && aura)
            aura.Lights.ForEach(static light => light.Object.Active = false);
        return PortraitHeroPrefabs[prefab] = model;
    }
}
