/*
 * Adapts the shared page of fights between players to the arena's controls: buffs, time warning,
 * artifact buttons and life gauges. Outside glory fights a slot number is also the hero's index.
 * In a glory fight Duellist supplies the slot instead, and the overrides translate the index
 * before they call the base class. Other code reaches the living page through instance.
 */
using Game;

namespace GameUI;

/// <summary>The controls of arena, glory and mine fights.</summary>
public sealed class ArenaPlayPage : PvpPlayPage
{
    public SceneObject goQuickButton;
    public Image imgTimeOut;
    public TweenAlpha tweTimeOut;
    public TweenAlpha? tweWarning;
    public Place mybuffs;
    public Place enemybuffs;
    public SkillButton MeArtifactSkill;
    public SkillButton EnemyArtifactSkill;
    public Image MeArtifactIcon;
    public Image EnemyArtifactIcon;

    bool isShowTimeOut;

    public static ArenaPlayPage? instance { get; private set; }

    /// <summary>Every duellist of a glory fight is hero 0 to the rules, so the slots move on with each one who falls.</summary>
    static int? Duellist => GameModeGlory.Ins?.currentHeroIndex;

    /// <summary>The hero on the field whom a slot shows, or null.</summary>
    public static Hero? HeroAt(int slot) => Duellist is not { } duellist ? Hero.HeroList[slot] : slot == duellist ? Hero.HeroList[0] : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        instance = this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A newer page may have taken the field already, and its reference must not be wiped.
        if (instance == this)
            instance = null;
    }

    protected override void OnEnabled()
    {
        if (Enemy is { Team: { } team } enemy)
            SetBuffs(team, enemy, enemybuffs);
        SetBuffs(Team, Client.Me, mybuffs);
        imgTimeOut.Color = Color.Black;
        tweTimeOut.Active = false;
        goQuickButton.Active = !UIInfo.IsFirstArena;
        base.OnEnabled();
    }

    protected override void ShowTimeWarning(bool warns)
    {
        imgTimeOut.Color = warns ? Color.Red : Color.Black;
        // The colour follows every call, but the flag is never cleared, so the animation plays
        // once in the life of this page.
        if (!warns || isShowTimeOut)
            return;
        isShowTimeOut = true;
        tweTimeOut.Reset();
        tweTimeOut.Play();
    }

    public override void SetHpLeftMe(float hp)
    {
        base.SetHpLeftMe(hp);
        if (hp > 0 && tweWarning)
            tweWarning.Object.Active = false;
    }

    public override void InitHeroHpProgress(int heroIndex, CharacterHealth characterHealth, bool isEnemy) =>
        base.InitHeroHpProgress(Duellist ?? heroIndex, characterHealth, isEnemy);

    /// <summary>
    /// By now currentHeroIndex must have moved on to the next duellist, so the fallen one is a slot
    /// back: with index 2, slot 1 is marked. Outside glory fights Duellist is null, null minus 1
    /// stays null, and heroIndex is used.
    /// </summary>
    public override void HeroDied(int heroIndex, bool isEnemy) => base.HeroDied(isEnemy ? heroIndex : Duellist - 1 ?? heroIndex, isEnemy);

    public override void SelectHero(int heroIndex) => Log.Error("未实现");

    public override void InitArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo) =>
        BattlePages.ShowArtifact(MeArtifactSkill, MeArtifactIcon, skillInfo, artifactInfo);

    public override void InitEnemyArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo) =>
        BattlePages.ShowArtifact(EnemyArtifactSkill, EnemyArtifactIcon, skillInfo, artifactInfo);
}
