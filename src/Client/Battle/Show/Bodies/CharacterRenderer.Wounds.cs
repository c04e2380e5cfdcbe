namespace Game;

/// <summary>How a fighter takes blows: he flashes and reels, wards them off or evades them.</summary>
public partial class CharacterRenderer
{
    /// <summary>Until when a hit bursts on him, and how strong it is.</summary>
    (double Until, float Force) burst = (double.NegativeInfinity, 0);

    /// <summary>Whether he is shown larger than others of his kind, because he leads them or is a great demon.</summary>
    internal bool IsEnlarged => Size > FightSize * 1.1f;

    /// <summary>
    /// Of a blow by or at somebody large, a word says that it has missed, if one sees that blow. Said of another, it would seem to be about the one that one sees. Of a
    /// skill that the player has cast it always does, or he would wonder why nothing comes of it.
    /// </summary>
    internal void ShowMissed(CharacterRenderer attacker)
    {
        if (!(characterHealth.hud is var hud && hud))
            return;
        if (attacker.characterSkill.IsCastByPlayer)
            hud.Explain("闪避");
        else if ((IsEnlarged || attacker.IsEnlarged) && FightShow.instance is { } show && show.Director.Shows(attacker, this))
            hud.ShowMiss();
    }

    /// <summary>The part of his body that blows meet.</summary>
    internal Place Chest => characterSkill.mountPointsDic.TryGetValue(MountPointType.Body, out var body) ? body : transform;

    /// <summary>Makes the body flash.</summary>
    public void HurtBlink(float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        if (Active && Object.ActiveInTree && damage >= 0 && MainRenderer)
            Blink(characterHealth.HitWeight);
    }

    /// <summary>Sparks fly where the weapons of both meet.</summary>
    internal void CrossWeapons(CharacterRenderer other)
    {
        const float jolt = .45f;
        ShakeView(jolt);
        if (clash && GameManager.ins.IsShow)
            Pool.SpawnEffect(clash, (Weapon(this) + Weapon(other)) / 2);

        static Vector3 Weapon(CharacterRenderer body) => body.characterSkill.mountPointsDic[MountPointType.RightWeapon].Position;
    }

    double wardedAt = double.NegativeInfinity;

    /// <summary>A blow that can't hurt him is seen all the same: a shield flashes where it meets him.</summary>
    internal void WardOff(CharacterCom attacker)
    {
        const float rest = 1.1f, arm = .45f, chest = .75f;
        // Nothing can hurt winners, whose last picture belongs to their own blow.
        if (!ward || !Object.ActiveInTree || !MainRenderer || !GameManager.ins.IsShow || GameManager.ins.IsEnding || Time.Now - wardedAt < rest)
            return;
        wardedAt = Time.Now;
        Pool.SpawnEffect(ward, Standing - WayFrom(attacker.characterRenderer).Normalized * arm + Vector3.Up * (chest * Stature));
    }

    /// <summary>
    /// Whether a hit may burst on him now. Only one does at a time, so that he stays visible under the blows of many, unless the next is clearly stronger.
    /// </summary>
    internal bool TakeBurst(float force, float seconds = .35f)
    {
        const float stronger = .25f;
        if (Time.Now < burst.Until && force < burst.Force + stronger)
            return false;
        burst = (Time.Now + seconds, force);
        return true;
    }

    /// <summary>Lets him flash in a blow that meets him.</summary>
    internal void ShowStruck(float weight)
    {
        Blink(weight);
        Glint();
    }

    /// <summary>Light flashes on and round his whole body while a blow stops him.</summary>
    void Glint()
    {
        const float broader = 2.4f;
        PaintLine(glint, line.Width * broader);
        glintEnd = Time.RealNow + BlowWave.Stop;
    }

    void FollowGlint()
    {
        const float strong = .55f;
        var left = Maths.Clamp01((float)(glintEnd - Time.RealNow) / BlowWave.Stop);
        Flash(glint.WithAlpha(strong * left * left * left));
        if (left > 0)
            return;
        glintEnd = double.PositiveInfinity;
        PaintLine(line.Color, line.Width);
    }

    void Blink(float weight)
    {
        const float struckByAll = .4f; // Else he would be white all the time.
        var strength = IsEnlarged ? struckByAll : 1;
        foreach (var material in _hurtMat)
            material.Set("_Blow", (.2f + .25f * weight) * strength);
        if (double.IsInfinity(blinkEnd))
            worn = MainRenderer!.SharedMaterials;
        SetAsBlink();
        blinkEnd = Time.Now + .03f + .03f * weight;
    }

    void EndBlink()
    {
        blinkEnd = double.PositiveInfinity;
        // A skill may have changed the look meanwhile.
        if (MainRenderer && ReferenceEquals(MainRenderer.SharedMaterials, _hurtMat))
            MainRenderer.SharedMaterials = worn;
    }

    /// <param name="weight">1 for a hard blow. What is heavier shakes the view in any case, and tilts it.</param>
    internal static void ShakeView(float weight)
    {
        const float rest = .4f, tilt = 5;
        if (weight <= 1 && Time.RealNow - shakenAt < rest || GameManager.ins.gameModeBase.IsQuiet)
            return;
        shakenAt = Time.RealNow;
        CameraShake.ShakeAll(4, new(1, 1), new(0, 0, weight > 1 ? tilt : 0), .16f * weight, 45, .35f, gameTime: false);
    }
}
