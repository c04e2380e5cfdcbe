namespace Game;

/// <summary>Makes a large enemy translucent while a hero stands behind it.</summary>
public class Giant : CharacterCom
{
    const float Translucent = .7f, FadingPerSecond = 4;

    /// <summary>Half the body's width, as a share of its height.</summary>
    const float Slimness = .36f;

    float opacity = 1;

    protected override void OnLateFrame()
    {
        var camera = Camera.Main;
        if (!camera || !characterHealth.isAlive || !GameManager.ins.IsShow)
            return;
        var wanted = HidesHero(camera.Place) ? Translucent : 1;
        if (opacity == wanted)
            return;
        opacity = Maths.MoveTowards(opacity, wanted, FadingPerSecond * Time.Delta);
        characterRenderer.Fade(opacity);
    }

    bool HidesHero(Place eye)
    {
        var foot = eye.ToLocal(transform.Position);
        var head = eye.ToLocal(characterSkill.mountPointsDic[MountPointType.Head].Position);
        var width = (head - foot).Length * Slimness;
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || !hero.Object.Active || !hero.characterHealth.isAlive)
                continue;
            var body = eye.ToLocal(hero.characterSkill.mountPointsDic[MountPointType.Body].Position);
            if (body.Z > foot.Z && MathF.Abs(body.X / body.Z - foot.X / foot.Z) < width / foot.Z && body.Y / body.Z < head.Y / head.Z)
                return true;
        }
        return false;
    }
}
