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

    /// <summary>Whom the player means.</summary>
    CharacterCom? aimedAt;

    /// <summary>How far beside him one sees the marker.</summary>
    Vector3 marked;

    readonly List<CharacterCom> covered = [];

    /// <summary>Whether a skill of this kind reaches somebody. All three places are as one sees them, or all as they are for the rules.</summary>
    protected abstract bool Reaches(Vector3 from, Vector3 aim, Vector3 fighter);

    /// <summary>
    /// Aims so that the skill reaches whom the marker covers in the picture: all of them if one cast can do so, or else who is nearest to the pointer.
    /// </summary>
    protected void AimAt(Vector3 seen)
    {
        var (own, nearest, middle) = (characterTrans!.Position, float.PositiveInfinity, Vector3.Zero);
        var from = SeenGround.ToSeen(own, hero!);
        aimedAt = null;
        covered.Clear();
        foreach (var (side, fighters) in CharacterManager.allCharacters)
            if (CharacterUtility.IsEnemy(hero!, side))
                foreach (var fighter in fighters)
                {
                    var at = fighter.characterRenderer.Standing;
                    if (!fighter.characterHealth.isAlive || !Reaches(from, seen, at))
                        continue;
                    covered.Add(fighter);
                    middle += fighter.transform.Position;
                    if ((at - seen).LengthSquared is var distance && distance < nearest)
                        (aimedAt, nearest) = (fighter, distance);
                }
        middle /= Math.Max(covered.Count, 1);
        marked = aimedAt ? seen - aimedAt.characterRenderer.Standing : default;
        targetPoint = SeenGround.ToPlace(seen, aimedAt ? aimedAt : hero!);
        if (!ReachesAll(targetPoint) && ReachesAll(middle))
            targetPoint = middle;
        else if (aimedAt && !Reaches(own, targetPoint, aimedAt.transform.Position))
            targetPoint = aimedAt.transform.Position;

        bool ReachesAll(Vector3 aim)
        {
            foreach (var fighter in covered)
                if (!Reaches(own, aim, fighter.transform.Position))
                    return false;
            return true;
        }
    }

    protected static Ray PointerRay => QarnCamera.Instance.Cam.ScreenRay(Input.Pointer);

    public bool ReleaseSkill(int skillIndex)
    {
        if (Object.Active && hero && characterTrans)
            Follow(characterTrans); // A quick flick ends before the first frame of aiming.
        Hide();
        if (!Out || !canUseSkill || !hero || !hero.characterHealth.isAlive || !hero.characterSkill.skillSlots[skillIndex].Useable)
            return false;
        var index = hero.index;
        var isFar = aimedAt && !Reaches(hero.transform.Position, targetPoint, aimedAt.transform.Position); // One sees him nearer.
        return hero.characterSkill.UseSkill(skillIndex, targetPoint, isFar || runeInfo.runeType is SkillRuneType.Circle or SkillRuneType.Fixed,
            () => GameModeBase.gameUIInterface?.UnlockSkill(index), null, aimedAt, marked);
    }

    /// <summary>Called when the pointer returns to the skill's button.</summary>
    public void OnRuneIn()
    {
        Out = false;
        Hide();
    }

    public void OnRuneOut() => Out = true;
}
