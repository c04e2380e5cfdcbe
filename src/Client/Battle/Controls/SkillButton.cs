using Game;

namespace GameUI;

/// <summary>
/// Shows a skill with its cool-down and casts it. A tap casts at the automatic target; dragging out of the button aims first.
/// The screen gives it a slot through <see cref="skillInfo"/>.
/// </summary>
public class SkillButton : Component, IInstant, IPointerDown, IPointerUp, IPointerEnter, IPointerLeave
{
    /// <summary>A cool-down longer than this many seconds shows no number.</summary>
    const float Endless = 1000;

    /// <summary>Seconds after a press in which another one is only the second of two quick ones, not one that comes too early.</summary>
    const float Quick = .5f;

    public static SkillButton? Ins { get; private set; }

    public int skillIndex;

    /// <summary>The hero's place in <see cref="Hero.HeroList"/>.</summary>
    public int heroIndex;
    public SkillType whoSkill;
    public Image cdTag;

    /// <summary>While it is shown the button takes no input.</summary>
    public Image? lockTag;
    public Text cdTimeLabel;
    public Group canGroup;

    /// <summary>Flashes once when a cool-down ends.</summary>
    public SceneObject? goSkillLight;

    /// <summary>Glows while the skill is ready.</summary>
    public SceneObject? goCDOverLight;

    /// <summary>Played when a press comes too early or too late, so that nobody believes that the skill has been cast.</summary>
    public List<Tween> refusal = [];
    public Image? IconControled;
    public SceneObject? passiveEffect;

    /// <summary>The whole cool-down in seconds.</summary>
    public float cdTime;

    float mCDTime;

    /// <summary>When the player has cast this skill here last.</summary>
    double castAt;
    bool isDied;
    CharacterSkillSlot? _SkillSlot;
    bool _pressing;
    bool _neverOut = true;
    bool _enable;
    SceneObject? passiveEffectInsed;
    int shownTenths = -1;

    public CharacterSkillSlot? skillInfo
    {
        get => _SkillSlot;
        set
        {
            canGroup.Usable = true;
            _SkillSlot = value;
            castAt = double.NegativeInfinity;
            if (GameManager.ins)
            {
                GameManager.ins.update -= TickArtifact;
                GameManager.ins.update += TickArtifact;
            }
            if (value is { isPassive: true } && !passiveEffectInsed && passiveEffect)
            {
                passiveEffectInsed = passiveEffect.Clone(Place);
                passiveEffectInsed.Place.LocalPosition = Vector3.Zero;
            }
            if (passiveEffectInsed)
                passiveEffectInsed.Active = false;
        }
    }

    /// <summary>Whether a press casts the skill.</summary>
    internal bool IsReady => _enable;
    bool IsLocked => lockTag && lockTag.Object.Active || IsOnTheWay;

    /// <summary>Whether nobody can cast, because the heroes are on their way to a fight, or one still sees them there.</summary>
    internal static bool IsOnTheWay => GameManager.ins is var fight && fight && fight.NotInBattle || FightShow.instance is { IsOnTheWay: true };

    Hero? Owner => Hero.HeroList[heroIndex];

    protected override void OnCreated() => Ins = this;

    /// <summary>A fight can end while the player aims, and then the button hears nothing of the release.</summary>
    protected override void OnDisabled()
    {
        if (_pressing && !_neverOut && SkillRune.Ins)
            UIInterface.OnRuneIn();
        _pressing = false;
    }

    protected override void OnStarted()
    {
        ClearCooldown();
        UnlockSkill();
        ChangeControled();
    }

    protected override void OnFrame()
    {
        UpdateCD();
        CheckCDOverLight();
        if (_pressing)
            OnPress();
    }

    public void UnlockSkill()
    {
        if (lockTag)
            lockTag.Object.Active = false;
    }

    /// <summary>Takes no press until it is unlocked, and forgets the present one.</summary>
    internal void Lock()
    {
        if (_pressing)
            Pointers.BreakOff();
        if (lockTag)
            lockTag.Object.Active = true;
    }

    public void ThisDied()
    {
        isDied = true;
        SetSkillActive(false);
    }

    public void SetSkillActive(bool active)
    {
        if (active)
            isDied = false;
        else
            skillInfo = null;
        canGroup.Usable = active;
    }

    public void ChangeControled()
    {
        if (IconControled)
            IconControled.Object.Active = Owner is var hero && hero && hero.isControled;
    }

    public void UpdateCD()
    {
        if (_SkillSlot is not { } slot)
        {
            ClearCooldown();
            return;
        }
        if (slot.isPassive && passiveEffectInsed)
            passiveEffectInsed.Active = slot.isActive;

        mCDTime = slot.currentCD;
        cdTime = slot.CD;
        if (mCDTime > 0)
            ShowCooldown();
        else
        {
            if (cdTag.FillAmount > 0 && cdTimeLabel.Value != "" && goSkillLight)
            {
                goSkillLight.Active = false;
                goSkillLight.Active = true;
            }
            ClearCooldown();
        }
        _enable = !isDied && mCDTime <= 0 && !IsLocked;
    }

    /// <summary>No character owns the artifact's slot, so the button lets its time pass, with the steps of the fight and also while a menu hides it.</summary>
    void TickArtifact()
    {
        var fight = GameManager.ins;
        if (whoSkill != SkillType.Artifact || _SkillSlot is not { } slot || fight.NotInBattle || fight.gameIsOver || fight.holdGame)
            return;
        slot.UpdateCd(null);
        if (slot.currentCD <= 0 && fight.AutoUseSkill)
            ReleaseSkill();
    }

    void ShowCooldown()
    {
        cdTag.FillAmount = mCDTime / cdTime;
        var tenths = mCDTime > Endless ? int.MaxValue : mCDTime > 1 ? (int)MathF.Ceiling(mCDTime) * 10 : (int)MathF.Round(mCDTime * 10);
        if (tenths == shownTenths)
            return;
        shownTenths = tenths;
        cdTimeLabel.Value = mCDTime > Endless ? "" : mCDTime > 1 ? $"{tenths / 10}" : $"{tenths / 10f:0.0}";
    }

    void ClearCooldown()
    {
        cdTag.FillAmount = 0;
        cdTimeLabel.Value = "";
        shownTenths = -1;
    }

    public void CheckCDOverLight()
    {
        if (goCDOverLight)
            goCDOverLight.Active = _SkillSlot is { unlocked: true, isPassive: false } && mCDTime <= 0 && !IsLocked && !isDied;
    }

    /// <summary>Runs in every frame of a press.</summary>
    public void OnPress()
    {
        if (isDied || _SkillSlot is not { } slot)
            return;
        if (slot.isPassive)
            TextTip.Show(slot.isActive ? "被动技能，已开启" : "被动技能，未开启");
        else if (whoSkill == SkillType.Normal && Owner)
            UIInterface.PrepareSkill(heroIndex, skillIndex);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (_enable)
            _pressing = _neverOut = true;
        else if (Time.RealNow > castAt + Quick)
            Refuse();
    }

    /// <summary>While a great demon comes and at the last blow there are no controls to be seen, and nobody would know what is refused.</summary>
    void Refuse()
    {
        if (FightShow.instance is not { IsPresenting: true } && (!GameManager.ins || !GameManager.ins.IsEnding))
            refusal.ForEach(static tween => tween.Replay());
    }

    public void OnPointerLeave(PointerEvent e)
    {
        if (!_enable || !_pressing || whoSkill == SkillType.Artifact)
            return;
        _neverOut = false;
        UIInterface.OnRuneOut();
        OnPress(); // The release may come in the same frame, and the marker must know whose skill it is.
    }

    public void OnPointerEnter(PointerEvent e)
    {
        if (_enable && _pressing && whoSkill == SkillType.Normal)
            UIInterface.OnRuneIn();
    }

    /// <summary>A tap is a click first, and a release then.</summary>
    public void OnPointerUp(PointerEvent e)
    {
        if (_pressing)
            Release(casts: !Pointers.IsStray);
    }

    public void OnPointerClick(PointerEvent e) => Release(casts: true);

    /// <summary>The press ends also when the hero has cast the skill by himself meanwhile. Then one sees that it came too late.</summary>
    void Release(bool casts)
    {
        var (isPress, aimed) = (_pressing, _pressing && !_neverOut);
        _pressing = false;
        if (casts && isPress && !_enable)
            Refuse();
        if (casts && _enable && _SkillSlot is { } slot)
        {
            castAt = Time.RealNow;
            refusal.ForEach(static tween => tween.Factor = 1); // A press that began a moment too early casts all the same.
            if (whoSkill == SkillType.Normal && Owner is var hero && hero)
                SayWhatHinders(hero);
            if (!aimed || slot.skillObject!.runeInfo.runeType == SkillRuneType.None)
                ReleaseSkill();
            else if (UIInterface.ReleaseSkill(heroIndex, skillIndex) && lockTag)
                lockTag.Object.Active = true;
        }
        if (aimed)
            UIInterface.OnRuneIn();
    }

    /// <summary>Else a press would come to nothing without a sign. The word that came with the stun has long gone, or was left out among others.</summary>
    void SayWhatHinders(Hero hero)
    {
        var word = !hero.characterHealth.isAlive ? "倒下"
            : hero.characterBuff.buffFaint.isAffect ? "晕眩"
            : hero.characterSkill.silent ? "沉默"
            : hero.characterState.fsm.currentState() switch
            {
                CharacterFSM.State.Skill => "出招中",
                CharacterFSM.State.Stun or CharacterFSM.State.Repel => "受击中",
                _ => "",
            };
        if (word == "")
            return;
        if (FightShow.instance is { IsAlone: true }) // One can read nothing over him before all are seen again.
            Refuse();
        else if (hero.characterHealth.hud is var hud && hud)
            hud.Explain(word);
    }

    /// <summary>Casts at the automatic target.</summary>
    public void ReleaseSkill()
    {
        if (_SkillSlot is not { isPassive: false } slot)
            return;
        if (whoSkill == SkillType.Artifact)
        {
            UIInterface.ReleaseArtifactSkill(slot);
            return;
        }
        if (Owner is var hero && hero)
            Cast(hero, skillIndex);
    }

    internal static void Cast(Hero hero, int skillIndex)
    {
        var target = hero.characterAttack.attackTarget;
        var runs = !target;
        if (runs)
            target = CharacterManager.Ins.FindNearstEneny(hero);
        if (target)
            hero.characterSkill.UseSkill(skillIndex, target.transform.Position, runs, () => GameModeBase.gameUIInterface?.UnlockSkill(hero.index), null);
    }
}
