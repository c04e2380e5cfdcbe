using Game;
using GameClient;

namespace Tests.Battle.Skills;

/// <summary>A fighter who uses one skill on a battlefield, with two friends and five foes who only stand there.</summary>
sealed class SkillPlay : IDisposable
{
    /// <summary>
    /// The target, one on each side of it, one behind it and one behind the user: by figure, place and share of life. They are a
    /// monster, an immortal woman, a woman, a man and an immortal woman.
    /// </summary>
    static readonly (int Figure, float X, float Z, float Life)[]
        foes = [(8032, 0, 2.2f, .8f), (8043, 1.5f, 2.6f, .7f), (8013, -1.6f, 2.8f, .75f), (8009, 0, 5, .5f), (8027, 0, -4, .9f)],
        friends = [(8020, 2, -1.5f, .05f), (8036, -2, -1.5f, .7f)];

    /// <summary>The direction in which the court has room for all of them.</summary>
    const float Across = 65;

    const float FoesLife = 1e6f, shownAside = 1.7f;

    /// <summary>The user's share of life at the start.</summary>
    public const float UsersLife = .6f;

    readonly Place court;
    readonly List<(double At, Action Act)> later = [];

    /// <param name="skill">One of the figure's own, or any other that he then has in its place.</param>
    public SkillPlay(int figure, GameClient.SkillInfo skill, Moment when)
    {
        QarnUtility.Pool.GetPool("skill").Clean(true); // Some skills remember their earlier uses.
        Client.Game.Mode = GameManager.ins.GameMode = when.InArena ? GameMode.Arena : GameMode.Campaign;
        court = RoadLineManager.ins.roadLineDefs.roadLineEnemys[0].Place;
        court.Angles = new(0, Across, 0);
        var isHero = figure < 9000;
        User = new(Join(figure, isHero, 0, 0, 0, info => Learn(info, skill)));
        // Monsters can't have locked skills, so their other passives end here.
        foreach (var other in User.Fighter.characterSkill.currentSkills.FindAll(own => own.skillInfo.ClientInfo?.Data != skill.Data))
            other.Despawn();
        Friends = [.. friends.Select((friend, i) => Stand(friend, isHero, i + 1))];
        Foes = [.. foes.Select((foe, i) => Stand(foe, !isHero, i))];
        foreach (var foe in Foes)
        {
            var health = foe.Fighter;
            (health.originHPMax, health.HPMax) = (FoesLife, FoesLife);
            (health.originArmor, health.Armor, health.OriginDeCritical, health.DeCritical) = (1, 1, 1e4f, 1e4f);
            (health.OriginDeDamage, health.DeDamage) = (0, 0);
        }
        var attack = User.Fighter.characterAttack;
        attack.Active = false;
        attack.Hit += 1e4f;
        attack.OriginHit += 1e4f;
        Watch(.6f); // Enemies can't be hurt in their first moment.
        User.Fighter.characterRenderer.Aside = court.Forward * -shownAside; // Whom a skill reaches doesn't depend on it.
        foreach (var witness in All)
            witness.Forget();
        foreach (var (witness, share) in Foes.Zip(foes.Select(foe => foe.Life)).Concat(Friends.Zip(friends.Select(friend => friend.Life))).Append((User, UsersLife)))
            witness.Fighter.HP = witness.Fighter.HPMax * share;
        when.Given?.Invoke(this);
    }

    public int Slot { get; private set; }
    public Witness User { get; }
    public List<Witness> Friends { get; }
    public List<Witness> Foes { get; }
    public IEnumerable<Witness> Team => Friends.Append(User);
    public IEnumerable<Witness> All => Foes.Concat(Team);

    public CharacterSkillSlot Skill => User.Fighter.characterSkill.skillSlots[Slot];

    public CharacterSkillSlot SlotOf(string skill) => User.Fighter.characterSkill.skillSlots.First(slot => slot.clientInfo?.Data.Name == skill);

    /// <summary>The user's attack, and what his skill deals without bonuses.</summary>
    public float Attack => User.Fighter.characterAttack.originPower;
    public float Blow => Attack * Skill.attackEarning * (1 + Client.Game.Restraint);

    void Learn(HeroInfo user, GameClient.SkillInfo skill)
    {
        Slot = user.Skills.FindIndex(own => own.Data == skill.Data);
        if (Slot < 0)
            user.Skills[Slot = skill.Data.Initiative ? 0 : 3] = new(user, skill.Data, Slot);
        foreach (var own in user.Skills)
            own.Unlocked = own.Data == skill.Data;
        (user.Skills[Slot].Rating, user.Skills[Slot].BaseLevel) = (skill.Rating, skill.BaseLevel);
    }

    Witness Stand((int Figure, float X, float Z, float Life) at, bool hero, int slot)
    {
        var fighter = Join(at.Figure, hero, slot, at.X, at.Z, info => info.Skills.ForEach(skill => skill.Unlocked = false));
        fighter.characterAi.AutoAvoidSkill = fighter.characterAttack.Active = false;
        fighter.characterAttack.AttackCd = 0; // While an attack is ready, nobody flinches.
        return new(fighter);
    }

    CharacterHealth Join(int figure, bool hero, int slot, float x, float z, Action<HeroInfo> prepare)
    {
        var owned = figure * 1000 + 1; // Nobody can own the guards of the prologue.
        var info = figure < 9000 ? new HeroInfo(Client.Hero[owned] == null ? figure : owned, 0, 0, 1, 0, 0, 0, 1, null) : new HeroInfo(figure, 0, 0, 1, 1, 0, 0, 1, null);
        prepare(info);
        var prefab = info.Data.Data.Prefab;
        CharacterManager.Ins.LoadPreloadPrefabs([prefab]);
        var at = court.Position + court.Right * x + court.Forward * z;
        CharacterCom fighter = hero ? Hero.CreateHero(CharacterManager.Ins.InsCharacterFromPreload(prefab, at, court.Rotation), info, slot)
            : figure < 9000 ? Game.ArenaEnemy.CreateArenaEnemy(at, court.Rotation, new(info))
            : Enemy.CreateEnemy(at, court.Rotation, new(info))!;
        fighter.Object.Active = true;
        fighter.characterAi.Active = false;
        return fighter.characterHealth;
    }

    /// <summary>Casts at the first foe. Without a target afterwards, the user doesn't go on to strike.</summary>
    public void Cast()
    {
        var (attack, skills, aim) = (User.Fighter.characterAttack, User.Fighter.characterSkill, Foes[0].Fighter);
        Skill.ResetCD();
        attack.attackTarget = skills.skillTarget = aim;
        skills.UseSkill(Slot, aim.transform.Position, false, null, attack.StopAttack);
    }

    /// <summary>Strikes the first foe with a normal attack.</summary>
    public void Swing()
    {
        var attack = User.Fighter.characterAttack;
        attack.attackTarget = Foes[0].Fighter;
        attack.DoAttack?.Invoke();
        attack.AttackSlots[0].Prepare(null);
        attack.AttackSlots[0].Spawn();
        attack.StopAttack();
    }

    /// <summary>Unlocks all skills of the user and readies them.</summary>
    public void Unlock()
    {
        foreach (var skill in User.Fighter.c.info!.Skills)
            skill.Unlocked = true;
        User.Fighter.c.ApplyAttr(User.Fighter.c.info, false);
        User.Fighter.characterSkill.ResetCD();
    }

    /// <summary>Lets something happen in the middle of the play.</summary>
    public void Later(float seconds, Action act) => later.Add((Time.Now + seconds, act));

    public void Watch(float seconds)
    {
        for (var end = Time.Now + seconds; Time.Now < end;)
        {
            foreach (var (_, act) in later.FindAll(call => call.At <= Time.Now))
                act();
            later.RemoveAll(call => call.At <= Time.Now);
            GameLoop.RunFrame(1 / 60f);
            foreach (var witness in All)
                witness.Look();
        }
    }

    /// <summary>Ends everything that runs and forgets what has been seen.</summary>
    public void Calm()
    {
        foreach (var witness in All)
        {
            witness.Fighter.characterBuff.RemoveBuff();
            witness.Fighter.characterBuff.RemoveDebuff();
            foreach (var buff in witness.Fighter.Object.Components.OfType<SimpleBuff>().ToList())
                buff.DestroySelf();
        }
        GameLoop.RunFrame(1 / 60f);
        foreach (var witness in All)
            witness.Forget();
    }

    public void Dispose()
    {
        User.Fighter.characterSkill.DespawnAllSkill(true);
        foreach (var witness in All)
            witness.Fighter.Object.Destroy();
        GameLoop.RunFrame(1 / 60f);
    }
}
