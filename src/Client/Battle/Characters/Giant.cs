namespace Game;

/// <summary>Lets a hero who strikes from behind a large enemy step aside.</summary>
public class Giant : CharacterCom
{
    /// <summary>Half the body's width, as a share of its height.</summary>
    const float Slimness = .34f;

    /// <summary>Half the width of a hero's head, which has to come out whole.</summary>
    const float Face = .25f;

    /// <summary>The pace of a step aside in units per second. He strikes on meanwhile.</summary>
    const float Pace = 1.2f;

    protected override void OnLateFrame()
    {
        var camera = Camera.Main;
        if (!camera || !characterHealth.isAlive || !GameManager.ins.IsShow)
            return;
        ShowHeroes(camera.Place);
    }

    void ShowHeroes(Place eye)
    {
        var foot = eye.ToLocal(transform.Position + characterRenderer.Aside); // All are compared where they are shown.
        var head = eye.ToLocal(characterSkill.mountPointsDic[MountPointType.Head].Position);
        var width = (head - foot).Length * Slimness + Face;
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || !hero.Object.Active || !hero.characterHealth.isAlive)
                continue;
            var body = eye.ToLocal(hero.characterSkill.mountPointsDic[MountPointType.Body].Position);
            var aside = body.X / body.Z - foot.X / foot.Z;
            if (body.Z <= foot.Z || MathF.Abs(aside) >= width / foot.Z || body.Y / body.Z >= head.Y / head.Z)
                continue;
            if (hero.characterState.IsCurrentState(CharacterFSM.State.Attack))
                hero.characterControl.agent.Shift(eye.Right * MathF.CopySign(Pace * Time.Delta, aside));
        }
    }
}
