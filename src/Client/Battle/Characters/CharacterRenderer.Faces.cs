namespace Game;

/// <summary>What a fighter feels and where he looks.</summary>
public partial class CharacterRenderer
{
    /// <summary>
    /// What his face tells of the blows, so that one sees at a glance who strikes and who is struck: only who strikes the leading blow shouts, and pain is seen
    /// as long as a number tells of it. Giants are struck all the time.
    /// </summary>
    string? Struggle => GameManager.ins.IsEnding || HighLightCamera.Shows(this) ? null
        : LeadingBlow.Holds(this) && !LeadingBlow.IsLedBy(this) ? "hurt"
        : LeadingBlow.IsStruckBy(this) ? "fierce"
        : IsInPain ? "hurt" : null;

    /// <summary>Whether a number over him still tells of a blow that he has minded.</summary>
    internal bool IsInPain => suffers && characterHealth.hud is var hud && hud && hud.ShowsLoss;

    /// <summary>Whether the last number over him tells of a blow that he has minded.</summary>
    bool suffers;

    /// <summary>
    /// Everybody looks at the caster of a great skill and then at his victim, at whoever has just struck him hard, at the leading blow, or else at whom he fights.
    /// </summary>
    CharacterRenderer? Watched(CharacterRenderer? target)
    {
        if (HighLightCamera.Leader is var leader && leader && leader!.characterRenderer is var caster && caster != this)
            return !HighLightCamera.AwaitsBlow && caster.Opponent is var victim && victim && victim != this ? victim : caster;
        if (Time.Now < hurtUntil && hurtBy && hurtBy!.characterHealth.isAlive)
            return hurtBy;
        return !IsGiant && !LeadingBlow.Shows(this) && LeadingBlow.Middle is var middle && middle && middle != this ? middle : target;
    }

    /// <summary>For how long he has seen a comrade stand in the blow that has struck him.</summary>
    float seesStruck;

    /// <summary>He starts when a comrade is struck hard and cheers when a foe is, a little later the farther he is from him.</summary>
    void Wince(Figure figure)
    {
        const float seconds = .45f, soonest = .06f, later = .05f, hard = .6f;
        var struck = IsReady && LeadingBlow.Middle is var middle && middle && middle != this && middle!.characterHealth.HitWeight >= hard
            && LeadingBlow.Holds(middle) && !LeadingBlow.IsLedBy(middle) ? middle : null;
        var before = seesStruck;
        seesStruck = struck ? seesStruck + Time.RealDelta : 0;
        if (struck && soonest + struck!.WayFrom(this).Length * later is var moment && before <= moment && seesStruck > moment)
            figure.Act(struck!.IsOurs == IsOurs ? "start" : "cheer", seconds);
    }

    /// <summary>He ducks under what is about to come down on him or beside him, if he isn't striking.</summary>
    internal void Duck()
    {
        const float seconds = .45f;
        if (!IsReady || MainRenderer is not Figure figure)
            return;
        figure.Act("duck", seconds);
        Feel("hurt", seconds);
    }

    void KeepWeaponFrom(Figure figure, CharacterRenderer? target)
    {
        const float near = 3;
        figure.Beside.Clear();
        if (!characterHealth.isAlive || IsGiant || GameManager.ins.IsEnding)
            return;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var other in side)
                if (other && other.characterHealth.isAlive && other.characterRenderer is var looks && looks != this && (looks != target || !LeadingBlow.Shows(this))
                    && looks.WayFrom(this).Length < near && looks.MainRenderer is Figure { Active: true } body)
                    figure.Beside.Add(body);
    }

    /// <summary>Where others look who look at him.</summary>
    internal Place Face => characterHealth.hud is var hud && hud ? hud.face : MainRenderer!.Place;

    public void Feel(string expression, float seconds)
    {
        if (MainRenderer is Figure figure && figure)
            figure.Feel(expression, seconds);
    }

    /// <inheritdoc cref="Figure.Forget"/>
    internal void Forget()
    {
        suffers = false;
        if (hurtStar && hurtStar!.Get<SkillFollowTargetMountPointPos>()!.Target == this)
            Pool.DespawnEffect(hurtStar);
        if (MainRenderer is Figure figure && figure)
            figure.Forget();
    }

    /// <summary>Who heals with a skill does it with a kind smile.</summary>
    void OnHealing()
    {
        if (characterState.IsCurrentState(CharacterFSM.State.Skill))
            Feel("kind", .8f);
    }
}
