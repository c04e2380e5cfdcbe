/*
 * Reads the promises out of each skill's Chinese description and compares them with what a cast
 * does. The constructor loads the tables, and Try then sets up two friends and four foes for each
 * skill and grade, casts, lets time pass and measures buffs, lost life and cures. Failures gather
 * in a list that the test reports at the end. The wording is therefore part of the test: a new
 * phrase in the tables may need a new pattern here.
 */
using System.Text.RegularExpressions;
using Game;
using GameClient;
using ZorvPlugin.Data.SQLite;

namespace Tests.Battle;

/// <summary>Each battle skill of the tables is cast on a small field and must do what its description tells the player.</summary>
public partial class SkillContentTests : BattleTest
{
    /// <summary>
    /// With an attack of 100, a promised percentage equals the life lost: 150% should take about
    /// 150.
    /// </summary>
    const float Power = 100;
    const CharacterUnion Friends = CharacterUnion.Union_2, Foes = CharacterUnion.Union_4;

    /// <summary>The buff that each phrase promises, and which side gets it.</summary>
    static readonly (string Phrase, CharacterUnion Side, Func<CharacterBuff, BuffBase> Buff)[] promises =
    [
        ("嘲讽", Foes, buffs => buffs.buffSarcasm),
        ("击晕|冰冻|迷住|睡\\d", Foes, buffs => buffs.buffFaint),
        ("减速|缠住", Foes, buffs => buffs.buffMoveSpeed),
        ("命中降低", Foes, buffs => buffs.buffHit),
        ("护甲降低", Foes, buffs => buffs.buffChangeDefense),
        ("攻击降低", Foes, buffs => buffs.buffPower),
        ("受到的伤害提高", Foes, buffs => buffs.buffAddDamage),
        ("受到的伤害(降低|减半)|不受伤害", Friends, buffs => buffs.buffImmunity),
        ("攻击提高", Friends, buffs => buffs.buffPower),
        ("攻速提高", Friends, buffs => buffs.buffAttackSpeed),
        ("护甲提高", Friends, buffs => buffs.buffChangeDefense),
        ("生命提高", Friends, buffs => buffs.buffMaxHp),
        ("闪避提高", Friends, buffs => buffs.buffDodge),
        ("命中提高", Friends, buffs => buffs.buffHit),
        ("暴击提高", Friends, buffs => buffs.buffCritical),
        ("吸血提高", Friends, buffs => buffs.BuffVampire),
        ("破防提高", Friends, buffs => buffs.buffDeArmor),
        ("减伤提高", Friends, buffs => buffs.buffDeDamage),
        ("冷却加快", Friends, buffs => buffs.buffSpeedUpCd),
    ];

    /// <summary>
    /// Group 1 holds the percentage here and in the next two patterns: "造成攻击150%" gives 150, which
    /// Percent turns into 1.5.
    /// </summary>
    [GeneratedRegex("造成攻击(\\d+)%")] private static partial Regex Blow { get; }
    [GeneratedRegex("每秒(?:各造成|再受|造成)攻击(\\d+)%")] private static partial Regex Tick { get; }
    [GeneratedRegex("恢复攻击(\\d+)%")] private static partial Regex Cure { get; }
    /// <summary>
    /// Takes a single digit, as in "3名敌人".
    /// </summary>
    [GeneratedRegex("(\\d)名(?:敌人|英雄)")] private static partial Regex Number { get; }
    [GeneratedRegex("开战(\\d+)秒后")] private static partial Regex Delay { get; }

    /// <summary>
    /// Collected instead of asserted at once, so that one run names all the broken skills.
    /// </summary>
    readonly List<string> broken = [];

    public SkillContentTests()
    {
        Client.Game.Restraint = 2;
        var database = new DBUtil(Client.DbFileName, BuiltContent.DatabasePassword, false);
        Assert.True(database.Open());
        foreach (var module in (ClientModule[])[Client.Icon, Client.Item, Client.Skill])
            module.InitData(database.dbAccess);
        // The modules have read their tables by now, so the tests run without the database.
        database.Close();
    }

    [Fact]
    public void Every_skill_does_what_it_says()
    {
        foreach (var skill in Client.Skill.Where(skill => skill.IsGameSkill))
            foreach (var grade in skill.SkillParam.Keys)
                Try(new(skill.ID) { Rating = grade }, skill.GetDescription(grade));
        Assert.True(broken.Count == 0, string.Join('\n', broken));
    }

    void Try(GameClient.SkillInfo skill, string text)
    {
        // Fighters of the skill before must not be found as targets.
        CharacterManager.allCharacters.Clear();
        // Both are below their maximum of 12000, so a cure has room. The second is the weaker one,
        // and his cures are the ones recorded.
        CharacterHealth[] friends = [Stand(Friends, 0, 5000), Stand(Friends, -2, 4000)];
        // They stand in a row at 2, 4, 6 and 8, with enough life that no blow is cut short by a
        // death.
        CharacterHealth[] foes = [.. Enumerable.Range(1, 4).Select(i => Stand(Foes, 2 * i, 100000))];
        var (user, target) = (friends[0], foes[0]);
        var cured = 0f;
        friends[1].doCure += (amount, _) => cured = amount;

        var template = Resources.Load<SceneObject>($"skill/{skill.Data.Prefab}")!.Get<SkillBase>()!;
        // An effect that does not remove itself would stay in the scene.
        if (template.hitEffect && !template.hitEffect.Get<EffectAutoDespawn>())
            Fail("its hit effect never ends");
        var cast = SkillBase.SpawnSkill(template, new Game.SkillInfo([.. Enumerable.Range(0, skill.GetEffectParamCount()).Select(skill.GetEffectParam)], Friends | Foes)
        {
            user = user, target = target, attackEarning = skill.AttackEarnings, ClientInfo = skill, isPassive = !skill.Data.Initiative,
            skillMountPoint = user.characterSkill.mountPointsDic[template.mpType],
        }, true);
        // Passive skills do nothing until an event wakes them.
        if (!skill.Data.Initiative)
            Provoke(friends);
        // Measured at 0.9 seconds, before a tick at the first full second. "开战3秒后" moves this to
        // 3.9.
        Seconds(Delay.Match(text) is { Success: true } delay ? int.Parse(delay.Groups[1].Value) + .9f : .9f);
        var lost = Lost();

        // One fighter of the right side with the buff is enough; how many have it is not checked.
        foreach (var (phrase, side, buff) in promises)
            if (Regex.IsMatch(text, phrase) && !(side == Friends ? friends : foes).Any(fighter => buff(fighter.characterBuff).isAffect))
                Fail($"{phrase}?");
        // The number of foes to be hit: all four for "所有" or "直线", the number if one is given,
        // otherwise one. Null, for skills that jump between fighters, leaves it open.
        int? whole = text.Contains("所有") || text.Contains("直线") ? foes.Length
            : Number.Match(text) is { Success: true } number ? int.Parse(number.Groups[1].Value)
            : text.Contains("之间") ? null : 1;
        if (Tick.Match(text) is { Success: true } tick)
        {
            // From 0.9 to 1.5 seconds is less than a second, so the difference holds a single
            // tick.
            Seconds(.6f);
            Compare(tick, Lost().Zip(lost, (now, before) => now - before));
        }
        // "每秒造成攻击20%" also contains the words of a blow, so such texts are checked as ticks only.
        if (!text.Contains("每秒造成") && !text.Contains("每秒各造成") && Blow.Match(text) is { Success: true } blow)
            Compare(blow, lost);
        // Holds the last cure of the second friend: 80 at a promised 80% passes.
        if (Cure.Match(text) is { Success: true } cure && Math.Abs(cured / Power - Percent(cure)) > .01f)
            Fail($"cures {cured}");

        cast.Despawn();
        foreach (var fighter in friends.Concat(foes))
            fighter.Object.Destroy();
        Frames();

        float[] Lost() => [.. foes.Select(foe => foe.HPMax - foe.HP)];
        void Fail(string what) => broken.Add($"{skill.Data.ID} {skill.Data.Name} {skill.Rating} ({text}): {what}");

        void Compare(Match promised, IEnumerable<float> hits)
        {
            // Foes who lost nothing do not count as hit. For jumping skills the loss is then
            // divided by the likely number of hits: 210 at a promised 100% rounds to two hits of
            // 105, which is within the tolerance.
            var landed = hits.Where(hit => hit > 0).ToArray();

            // What jumps between fighters may come back to the same one.
            if (text.Contains("之间"))
                landed = [.. landed.Select(hit => hit / MathF.Max(1, MathF.Round(hit / Power / Percent(promised))))];
            // An open number is compared with itself and passes. Where the text speaks of a chance
            // ("机会"), a hit may also exceed the promise.
            if (landed.Length != (whole ?? landed.Length) || !landed.All(hit => IsAbout(hit / Power, Percent(promised)) || text.Contains("机会") && hit / Power > Percent(promised)))
                Fail($"{promised.Value}, but {string.Join(' ', landed)}");
        }
    }

    /// <summary>Every hit has some random variation.</summary>
    static bool IsAbout(float factor, float promised) => Math.Abs(factor / promised - 1) < .09f;

    static float Percent(Match match) => int.Parse(match.Groups[1].Value) / 100f;

    /// <summary>Triggers the skills that wait for an event.</summary>
    static void Provoke(CharacterHealth[] friends)
    {
        foreach (var friend in friends)
            GameEvent.Ins.OnCharacterSpawn(CharacterKind.Hero, friend);
        // Many attacks, so that a skill which acts by chance or after several blows gets its turn.
        for (var i = 0; i < 50; i++)
            friends[0].characterAttack.DoAttack?.Invoke();
    }

    static CharacterHealth Stand(CharacterUnion side, float x, float life)
    {
        var fighter = Fighter(side, new(x, 0), life);
        // Turned along the x axis, on which the foes stand.
        fighter.Place.Rotation = Quaternion.Looking(new(1, 0));
        fighter.characterBuff.Active = true;
        var (attack, control) = (fighter.characterAttack, fighter.characterControl);
        (attack.Power, attack.originPower, attack.Hit, attack.OriginHit) = (Power, Power, 1000, 1000);
        (attack.originAttackSpeed, control.originMoveSpeed) = (1, 5);
        fighter.originHPMax = fighter.HPMax;
        // Only the maximum grows; life stays at the given value, which leaves friends wounded and
        // foes whole.
        if (side == Friends)
            fighter.HPMax = fighter.originHPMax = 12000;
        return fighter;
    }
}
