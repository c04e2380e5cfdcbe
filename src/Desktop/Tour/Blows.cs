using Game;
using GameClient;

namespace Desktop.Tour;

/// <summary>Films an arena fight: a strike, a great skill, a critical hit, a fall and the end. The walks of the other fights film only their ends.</summary>
sealed class Blows : IFeature
{
    const int GreatSkill = 2;

    /// <summary>A strike that takes this share of a life is worth a film.</summary>
    const float Heavy = .04f;

    /// <summary>The victory page follows 3 seconds after the last blow.</summary>
    const float Ending = 3.5f;

    public void Walk(Guide guide)
    {
        Arena.Open(guide);
        guide.Tap("挑战", within: guide.Cell<GameUI.ArenaEnemyItem>(0));
        Arena.PickStrongest(guide);
        guide.Tap("开始战斗");
        guide.Until(() => GameManager.ins && GameManager.ins.GameMode == GameMode.Arena && !GameUI.LoadingBar.IsShowing, 30);
        guide.Film("Start", 1.5f);
        FilmHit(guide, "Strike", (share, critical) => share > Heavy && !critical);
        guide.Until(() => Hero.HeroList.Exists(hero => hero && hero.characterState.IsCurrentState(CharacterFSM.State.Skill)
            && hero.characterSkill.skillUseInfo.skillIndex == GreatSkill), 60);
        guide.Film("GreatSkill", 2);
        FilmHit(guide, "Critical", (share, critical) => share > Heavy && critical);
        var fallen = false;
        GameEvent.Ins.OnCharacterDead += (_, _, _) => fallen = true;
        guide.Until(() => fallen, 120);
        guide.Film("Fall", 1.5f);
        FilmEnd(guide, () => GameManager.ins.gameIsOver);
        guide.Until(() => guide.IsOpen<GameUI.ArenaVictoryBoard>() || guide.IsOpen<GameUI.DefeatBoard>() || guide.IsOpen<GameUI.ArenaBestRankingDialog>(), 20);
    }

    /// <summary>Waits for a hit that fits, by its share of the victim's life and whether it is critical.</summary>
    static void FilmHit(Guide guide, string name, Func<float, bool, bool> fits)
    {
        var struck = false;
        GameEvent.Ins.onCharacterHurt += Watch;
        guide.Until(() => struck, 60);
        GameEvent.Ins.onCharacterHurt -= Watch;
        guide.Film(name, 1);

        void Watch(CharacterCom murderer, CharacterCom victim, float damage, bool critical, bool direct, Dictionary<string, object>? marks) =>
            struck |= fits(damage / victim.characterHealth.HPMax, critical);
    }

    /// <summary>Waits for the last blow and films what follows.</summary>
    internal static void FilmEnd(Guide guide, Func<bool> hasEnded, string name = "End")
    {
        guide.Until(hasEnded, 190);
        guide.Film(name, Ending);
    }
}
