namespace Game;

/// <summary>The pennants on the back of a demon who leads others. They burn away while a hero is seen behind them.</summary>
[EvenSteps(false)]
public class Pennants : CharacterCom
{
    const float BurningPerSecond = 2.5f;

    /// <summary>Where faces would be covered, as seen from the chest of a demon of normal height: how far to each side, and from where to where above it.</summary>
    const float Aside = .9f, Lowest = .5f, Highest = 1.5f;

    /// <summary>From the top of a hero's head to the middle of his face.</summary>
    const float Forehead = .35f;

    static readonly Shader whole = Shader.Find("Models/Figure")!, burning = Shader.Find("Models/Dissolve")!;

    readonly Material cloth = new(whole);
    Figure figure = null!;
    FigurePart part = null!;
    float burnt;

    protected override void OnCreated()
    {
        base.OnCreated();
        figure = (Figure)characterRenderer.MainRenderer!;
        part = new SceneObject("Pennants", figure.Place).Add<FigurePart>();
        part.Part = "banners";
        part.SharedMaterials = [cloth];
        characterHealth.doDeath += _ =>
        {
            // What is left fades with the body.
            part.Active = burnt == 0;
            part.SharedMaterials = [];
        };
    }

    protected override void OnLateFrame()
    {
        var camera = Camera.Main;
        if (!camera || !characterHealth.isAlive || !GameManager.ins.IsShow)
            return;
        var wanted = HideFace(camera.Place) ? 1 : 0;
        if (burnt == wanted)
            return;
        burnt = Maths.MoveTowards(burnt, wanted, BurningPerSecond * Time.Delta);
        cloth.Shader = burnt > 0 ? burning : whole;
        cloth.Set("_DissolvePower", burnt);
    }

    bool HideFace(Place eye)
    {
        var size = figure.Look!.Height * figure.Place.WorldScale.Y;
        var chest = eye.ToLocal(characterSkill.mountPointsDic[MountPointType.Body].Position);
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || !hero.Object.Active || !hero.characterHealth.isAlive)
                continue;
            var face = eye.ToLocal(hero.characterSkill.mountPointsDic[MountPointType.Head].Position - eye.Up * Forehead);
            var way = (face / face.Z * chest.Z - chest) / size;
            if (face.Z > chest.Z && MathF.Abs(way.X) < Aside && way.Y is > Lowest and < Highest)
                return true;
        }
        return false;
    }
}
