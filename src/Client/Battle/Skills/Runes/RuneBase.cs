namespace Game;

/// <summary>A marker on the ground with which the player aims a hero's skill.</summary>
public abstract class RuneBase : Component
{
    /// <summary>The default aim's distance in front of the hero.</summary>
    const float Ahead = 2;

    protected const float ViewLength = 1000;

    /// <summary>The hero whose skill is being aimed.</summary>
    public Hero? hero;
    public Place? characterTrans;
    public SkillRuneInfo runeInfo;
    public float size;
    public bool isAssistHero;

    /// <summary>The side of the screen on which the skill's button is.</summary>
    public bool isLeft;

    /// <summary>Whether the skill can be cast at the current aim.</summary>
    public bool canUseSkill;
    public Vector3 targetPoint;

    /// <summary>True when the pointer has left the skill's button.</summary>
    public bool Out;

    public virtual void Show(SkillRuneInfo runeInfo, bool isAssistHero, bool isLeft, float size, Hero hero)
    {
        if (this.hero != hero)
        {
            if (this.hero)
                this.hero.characterHealth.doDeath -= OnHeroDeath;
            hero.characterHealth.doDeath += OnHeroDeath;
        }
        (this.hero, characterTrans) = (hero, hero.transform);
        (this.runeInfo, this.isAssistHero, this.isLeft, this.size) = (runeInfo, isAssistHero, isLeft, size);
        if (Object.Active)
            return;
        Place.LocalScale = Vector3.Zero;
        Object.Active = true;
        OnFirstShown();
    }

    protected abstract void OnFirstShown();

    public virtual void Hide() => Object.Active = false;

    void OnHeroDeath(CharacterCom murderer) => Hide();

    protected override void OnFrame()
    {
        if (!hero || !characterTrans)
        {
            Hide();
            return;
        }
        Place.LocalScale = new(size, size, size);
        Follow(characterTrans);
    }

    /// <summary>Moves the marker to follow the pointer.</summary>
    protected abstract void Follow(Place user);

    /// <summary>Returns the default aim: the hero's attack target, or a point a little ahead of the hero.</summary>
    protected Vector3 FindAim(Func<CharacterCom, bool> suits)
    {
        var target = hero!.characterAttack.attackTarget;
        return target && suits(target) ? target.transform.Position : characterTrans!.Position + characterTrans.Forward * Ahead;
    }

    CharacterCom? aimedAt;

    /// <summary>The place at which the player points. Beside a fighter he means that one.</summary>
    protected Vector3 PlaceOf(Vector3 seen)
    {
        var nearest = float.PositiveInfinity;
        aimedAt = null;
        foreach (var (side, fighters) in CharacterManager.allCharacters)
            if (CharacterUtility.IsEnemy(hero!, side))
                foreach (var fighter in fighters)
                    if (fighter.characterHealth.isAlive && Vector3.Distance(fighter.characterRenderer.Standing, seen) is var distance && distance < nearest)
                        (aimedAt, nearest) = (fighter, distance);
        return SeenGround.ToPlace(seen, aimedAt ? aimedAt : hero!);
    }

    protected static Ray PointerRay => QarnCamera.Instance.Cam.ScreenRay(Input.Pointer);

    public bool ReleaseSkill(int skillIndex)
    {
        Hide();
        if (!Out || !canUseSkill || !hero || !hero.characterHealth.isAlive || !hero.characterSkill.skillSlots[skillIndex].Useable)
            return false;
        var index = hero.index;
        if (aimedAt && aimedAt.characterHealth.isAlive)
            hero.characterSkill.skillTarget = aimedAt;
        return hero.characterSkill.UseSkill(skillIndex, targetPoint, runeInfo.runeType is SkillRuneType.Circle or SkillRuneType.Fixed,
            () => GameModeBase.gameUIInterface?.UnlockSkill(index), null);
    }

    /// <summary>Called when the pointer returns to the skill's button.</summary>
    public void OnRuneIn()
    {
        Out = false;
        Hide();
    }

    public void OnRuneOut() => Out = true;
}
