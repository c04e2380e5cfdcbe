using Game;

namespace Tour;

/// <summary>Films an arena fight from its start. The walks of the other fights film theirs with <see cref="Film"/>.</summary>
sealed class Blows : IFeature
{
    const int GreatSkill = 2;

    /// <summary>A dragon flies over the foes when he casts his.</summary>
    const int King = 8021001;

    /// <summary>Blows of this weight are worth a film.</summary>
    const float Heavy = .6f;

    /// <summary>The victory page follows 3 seconds after the last blow.</summary>
    const float Ending = 3.5f;

    public void Walk(Guide guide)
    {
        Arena.Open(guide);
        guide.Tap("挑战", within: guide.Cell<GameUI.ArenaEnemyItem>(0));
        Arena.PickStrongest(guide);
        guide.TapAndFilm("开始战斗", "Start", 4);
        var drums = Hero.HeroList.Find(static hero => hero && hero.info!.Data.ID == King)!.characterSkill.skillSlots[GreatSkill];
        guide.Until(() =>
        {
            drums.currentCD = 0; // One sees only one great skill at a time, and his has to be among them.
            return Scenes.Find<Serpent>() is { Flies: true };
        }, 40);
        guide.Picture("Dragon", seconds: .3f);
        Film(guide, () => GameManager.ins.gameIsOver);
        guide.Until(() => guide.IsOpen<GameUI.ArenaVictoryBoard>() || guide.IsOpen<GameUI.DefeatBoard>() || guide.IsOpen<GameUI.ArenaBestRankingDialog>(), 20);
    }

    /// <summary>Plays a fight to its end and films its great moments, then the last blow and what follows.</summary>
    /// <param name="fight">Begins the films' names where a walk has several fights.</param>
    internal static void Film(Guide guide, Func<bool> hasEnded, string fight = "")
    {
        FilmMoments(guide, hasEnded, fight);
        guide.Film(fight + "End", Ending);
    }

    /// <summary>For fights that would end before the heroes can cast them.</summary>
    internal static void ReadyGreatSkills()
    {
        foreach (var hero in Hero.HeroList)
            if (hero)
                hero.characterSkill.skillSlots[GreatSkill].currentCD = 0;
    }

    /// <summary>Films the first strike, critical hit, great skill and fall that come while no other film runs.</summary>
    internal static void FilmMoments(Guide guide, Func<bool> hasEnded, string fight = "")
    {
        var missing = new Dictionary<string, float> { ["Strike"] = 1, ["Critical"] = 1, ["GreatSkill"] = 2, ["Fall"] = 1.5f };
        string? moment = null;
        GameEvent.Ins.onCharacterHurt += Watch;
        GameEvent.Ins.OnCharacterDead += WatchFall;
        while (true)
        {
            guide.Until(() => moment is not null || IsCasting() || hasEnded(), 190);
            if (hasEnded())
                break;
            moment ??= "GreatSkill";
            missing.Remove(moment, out var seconds);
            guide.Film(fight + moment, seconds, hasEnded);
            moment = null;
        }
        if (GameEvent.Ins)
        {
            GameEvent.Ins.onCharacterHurt -= Watch;
            GameEvent.Ins.OnCharacterDead -= WatchFall;
        }

        void Watch(CharacterCom murderer, CharacterCom victim, float damage, bool critical, bool direct, Dictionary<string, object>? marks)
        {
            if (victim.characterHealth.HitWeight >= Heavy)
                Note(critical ? "Critical" : "Strike");
        }

        void WatchFall(CharacterKind kind, CharacterCom fallen, CharacterCom? murderer) => Note("Fall");

        void Note(string name)
        {
            if (missing.ContainsKey(name))
                moment ??= name;
        }

        bool IsCasting() => missing.ContainsKey("GreatSkill") && Hero.HeroList.Exists(hero => hero
            && hero.characterState.IsCurrentState(CharacterFSM.State.Skill) && hero.characterSkill.skillUseInfo.skillIndex == GreatSkill);
    }
}
