/*
 * Turns phrases of skill texts into checks on a played fight. SkillText walks through a text and
 * at each position runs the first entry of Table that fits; its action changes what the text says
 * of the words to come (When, Whom, Spared, Times, Pause) or adds a Promise. Actions run while the
 * text is read, before there is a fight, whereas the functions they hand to Promise run later on a
 * SkillPlay. A promise must therefore copy into locals whatever state of the text later words may
 * change.
 */
using System.Text.RegularExpressions;
using GameClient;
using Group = Tests.Battle.Skills.SkillText.Group;

namespace Tests.Battle.Skills;

/// <summary>
/// What the words of skill texts promise. In a pattern # is a number, @ stands for "敌人" or "英雄", and ~ for "他", "她" or "它". The first
/// line that fits wins, so a longer phrase stands before a shorter one with the same beginning.
/// </summary>
static class SkillWords
{
    /// <summary>
    /// These are functions because the fighters exist only once a play does. The indices rely on
    /// the line-up of SkillPlay: Foes[0] is the target, Foes[3] the weakest and on one line with
    /// him, Foes[4] behind the user, and Friends[0] the weakest friend. Whoever changes that
    /// line-up must change these too.
    /// </summary>
    static readonly Group target = play => [play.Foes[0]], foes = play => play.Foes, user = play => [play.User], team = play => play.Team,
        friends = play => play.Friends, weakestFriend = play => [play.Friends[0]], weakestFoe = play => [play.Foes[3]], nobody = _ => [],
        inLine = play => [play.Foes[0], play.Foes[3]], behindUser = play => [play.Foes[4]];

    /// <summary>
    /// A new line goes before any that matches the beginning of its phrase: “自己恢复#%的生命” would never
    /// be reached after “自己”. A line with an empty action still matters, since it keeps its words
    /// from being collected as colour and reported as unread.
    /// </summary>
    public static readonly (Regex Words, Action<SkillText, Match> Read)[] Table =
    [
        // When it acts.
        Line("生命低于(#%|一半)的直接倒下", (text, m) =>
        {
            // Two fights test both sides of the limit. For 20 % the weakest foe starts once with
            // 18 % of his life and must fall, and once with 22 % and must live. Each promise
            // captures its own share and dies, as the loop variables are new in each round.
            foreach (var (share, dies) in ((float, bool)[])[(N(m) - 2, true), (N(m) + 2, false)])
                Given(text, play => play.Foes[3].Fighter.HP = play.Foes[3].Fighter.HPMax * share * .01f, () =>
                    text.Promise(m.Value, play => play.Foes[3].Fighter.isAlive != dies ? null : dies ? "nobody falls" : $"one with {share} % falls too"));
        }),
        Line("生命低于(?:(#)%|(一半))时", (text, m) => text.When = text.When with { Occasion = Occasion.LowLife, LowLife = N(m, m.Groups[1].Success ? 1 : 3) }),
        Line("(?:每次)?出手时?(?=有#%的机会)", (text, _) => At(text, Occasion.Attack, user)),
        Line("普攻暴击时", (text, _) => text.When = text.When with { Occasion = Occasion.Swing, Given = IsCritical }),
        Line("普攻", (text, _) =>
        {
            // At builds a new When and would lose the limit of life, so it is read first. The user
            // then starts two points below it: a limit of 30 % gives him 28 %.
            var life = text.When.LowLife;
            At(text, Occasion.Swing, target);
            if (life > 0)
                text.When = text.When with { Given = play => play.User.Fighter.HP = play.User.Fighter.HPMax * (life - 2) * .01f };
        }),
        Line("(?:打~的|谁碰~谁)(?:@|人)?", (text, _) => At(text, Occasion.Hurt, target)),
        Line("护盾挡下的伤害，一半弹回给打~的人", (text, m) => ReadReturn(text, m, 25, play => play.User.Fighter.characterBuff.buffImmunity.Start(99, 50, "", 0, 0f))),
        Line("被暴击时", (text, _) => At(text, Occasion.CriticalHurt, user)),
        Line("每次闪开", (text, _) => At(text, Occasion.Dodge, user)),
        Line("受到致命一击时，有#%的机会毫发无伤", (text, m) =>
        {
            // A new Moment instead of a changed one: conditions that earlier words set don't apply
            // to this blow.
            text.When = new(Occasion.DeadlyHurt, Chance: N(m));
            text.Promise(m.Value, _ => null); // The occasion itself counts how often the user is saved.
        }),
        Line("~?倒下时", (text, _) => At(text, Occasion.Death, target)),
        Line("在练武台上", (text, _) => text.When = text.When with { InArena = true }),
        Line("每出一次，下一次再强#%，最多四次", (text, m) =>
        {
            // The bonus grows with the casts before this one and stops at four. With 10 % the
            // second cast deals 1.1 times the usual, the fifth 1.4 and the sixth still 1.4, which
            // proves the limit. The promises are added directly because each needs its own number
            // of casts.
            foreach (var casts in (int[])[2, 5, 6])
                text.Promises.Add(new(m.Value, text.When with { Casts = casts }, play => SkillText.IsAbout(play.Foes[0].Hits.Sum(hit => hit.Amount),
                    play.Blow * (1 + play.Skill.clientInfo!.GetEffectParam(0)!.Value * .01f) * (1 + N(m) * .01f * Math.Min(casts - 1, 4)), .06f) ? null : $"the {casts}. one deals something else"));
        }),
        Line("剩([两一])朵时", (text, m) => text.When = new(Occasion.Always, Given: play => play.User.Fighter.HP = play.User.Fighter.HPMax * (N(m) * .25f - .05f))),
        Line("从第二遍起", (text, _) => text.When = text.When with { Casts = 2 }),
        Line("有(?:#%|(一半))的机会", (text, m) => text.When = text.When with { Chance = m.Groups[1].Success ? N(m) : 50 }),
        Line("#秒后", (text, m) =>
        {
            // After a cast the delay only makes the text last longer. On any other occasion it
            // becomes part of When, and At carries it over if the occasion is named afterwards.
            if (text.When.Occasion == Occasion.Cast)
                text.Lasts(N(m));
            else
                text.When = text.When with { After = N(m) };
        }),

        // Who is meant.
        Line("捧#名@当角儿", (text, m) =>
        {
            // Who is praised can't be known beforehand, so the group is found after the fight by
            // the raised attack. “其余敌人” later takes the others by the same test.
            Speak(text, play => play.Foes.Where(IsStronger), nobody);
            text.Promise(m.Value, play => play.Foes.Count(IsStronger) is var stars && stars == N(m) ? null : $"{stars} are praised");
        }),
        Line("其余@", (text, _) => Speak(text, play => play.Foes.Where(foe => !IsStronger(foe)), nobody)),
        Line("#名随机@", (text, _) => Speak(text, play => play.Foes.Where(foe => foe.Hits.Count > 0), nobody)),
        Line("三剑各取1名@，三剑齐取眼前之敌，每剑", (text, _) =>
        {
            // IsRepeated keeps ReadDamage from asking for an exact number of hits, as the target
            // gets more than the others. He must feel four: one from the sword meant for him alone
            // and three from the joint strike.
            Speak(text, Nearest(3), nobody);
            text.IsRepeated = true;
            text.Promise("三剑齐取眼前之敌", play => play.Foes[0].Hits.Count == 4 ? null : $"{play.Foes[0].Hits.Count - 1} swords hit him");
        }),
        Line("每名@身边", (text, _) => text.IsCrowded = true),
        Line("第[1一]名@|邪神", (text, _) => Speak(text, target, nobody)),
        Line("生命最少的@也受#%的伤害", (text, m) => text.PromiseEach(m.Value, weakestFoe, (_, foe) => foe.Hits.Exists(hit => hit.Extra) ? null : "gets nothing")),
        Line("(?:身边)?#名@", (text, m) => Speak(text, Nearest((int)N(m)), play => play.Foes.Except(Nearest((int)N(m))(play)))),
        Line("在@之间跳#次", (text, m) =>
        {
            // Where the jumps go is left open, so the sentence speaks of whoever was hit, and only
            // the sum over all foes must equal the number told.
            Speak(text, play => play.Foes.Where(foe => foe.Hits.Count > 0), nobody);
            text.Promise(m.Value, play => play.Foes.Sum(foe => foe.Hits.Count) is var jumps && jumps == N(m) ? null : $"it jumps {jumps} times");
        }),
        Line("一条直线上的@", (text, _) => Speak(text, inLine, behindUser)),
        Line("(?:身边|周围|附近|前方|那里|卷入|挨着|站在[^，。]{1,3})的@", (text, _) => Speak(text, target, text.IsCrowded ? nobody : behindUser)),
        Line("夺走所有@生命上限#%的生命", (text, m) =>
        {
            // The loss is measured against the full life of each foe, not against the attack, so
            // foes with different life pass with different amounts.
            Speak(text, foes, nobody);
            text.PromiseEach(m.Value, (_, foe) => SkillText.IsAbout(foe.Hits.Sum(hit => hit.Amount) / foe.Fighter.HPMax, N(m) * .01f, .01f) ? null : "loses something else");
        }),
        Line("所有@|@(?=命中|受到)", (text, _) => Speak(text, foes, nobody)),
        Line("生命(?:比例)?最[少低]的@(?:身后)?", (text, _) => Speak(text, weakestFoe, play => play.Foes.Where(foe => foe != play.Foes[3]))),
        Line("生命最少的同伴", (text, _) => Speak(text, weakestFriend, nobody)),
        Line("全队|双方", (text, _) => Speak(text, team, nobody)),
        Line("同伴", (text, _) => Speak(text, friends, nobody)),
        Line("各抖掉当前生命的#%", (text, m) => text.PromiseEach(m.Value, foes, (_, foe) =>
            foe.Hits.Sum(hit => hit.Amount) is var lost && SkillText.IsAbout(lost / (foe.Fighter.HP + lost), N(m) * .01f, .01f) ? null : "loses something else")),
        Line("自己也烫掉#%的生命", (text, m) => text.Promise(m.Value, play =>
            SkillText.IsAbout(play.User.Hits.Sum(hit => hit.Amount) / play.User.Fighter.HPMax, N(m) * .01f, .01f) ? null : "it loses something else")),
        Line("献出自己#%的生命", (text, m) => text.Promise(m.Value, play =>
            SkillText.IsAbout(play.User.Fighter.HP / play.User.Fighter.HPMax, SkillPlay.UsersLife * (1 - N(m) * .01f), .01f) ? null : "he has another share left")),
        Line("自己受到所造成伤害的#%", (text, m) => ReadReturn(text, m, N(m))),
        Line("自己#秒内不会倒下", (text, m) => Given(text, play => play.Later(1.5f, () => play.User.Fighter.Damage(false, 1e9f, false, play.Foes[0].Fighter, false)),
            () => text.Promise(m.Value, play => play.User.Fighter.isAlive ? null : "he falls"))),
        Line("自己恢复#%的生命", (text, m) => text.Promise(m.Value, play =>
            SkillText.IsAbout(play.User.Cures.Sum(cure => cure.Amount) / play.User.Fighter.HPMax, N(m) * .01f, .01f) ? null : "he gets something else")),
        Line("自己", (text, _) => Speak(text, user, nobody)),

        // Damage.
        Line("每次受伤不超过生命上限的#%", (text, m) =>
        {
            // Whom is copied because later words may speak of others before the promise is
            // checked. The text is made to last at least 2 seconds, so that it outlasts the blow
            // at 1.5. That blow is far bigger than any life, which leaves the limit alone to
            // decide what is lost.
            var whom = text.Whom;
            text.Lasts(2);
            Given(text, play => play.Later(1.5f, () => whom(play).First().Fighter.Damage(false, 1e9f, false, play.Foes[0].Fighter, true)),
                () => text.PromiseEach(m.Value, play => whom(play).Take(1), (_, friend) =>
                    SkillText.IsAbout(friend.Hits.Sum(hit => hit.Amount) / friend.Fighter.HPMax, N(m) * .01f, .02f, 1e-4f) ? null : "suffers more"));
        }),
        Line("每次受伤减少#点", (text, m) =>
        {
            // The blow is 100 above the promised reduction, so 100 must be left: a reduction of 30
            // is tested with 130. About 2 points of difference are allowed.
            text.Lasts(2);
            Given(text, play => play.Later(1.5f, () => play.User.Fighter.Damage(false, N(m) + 100, false, play.Foes[0].Fighter, false)),
                () => text.Promise(m.Value, play => play.User.Hits.Sum(hit => hit.Amount) is var felt && SkillText.IsAbout(felt, 100, .02f) ? null : $"100 more hurt him by {felt:0}"));
        }),
        Line("蓝圈里的@平分攻击#%的伤害", (text, m) =>
        {
            // Only the sum is promised, as the share of each depends on how many stand in the
            // circle. The fifth foe is part of the sum too, so damage to him would raise it.
            Speak(text, play => play.Foes.Take(4), behindUser);
            text.Promise(m.Value, play => play.Foes.Sum(foe => foe.Hits.Sum(hit => hit.Amount)) / play.Attack is var all
                && SkillText.IsAbout(all, N(m) * .01f, .04f) ? null : $"together they get {all:P0}");
        }),
        Line("各造成攻击#%的伤害，#秒后中间再炸开一次", (text, m) =>
        {
            // Each hit must have the full amount by itself. The target stands in the middle and
            // needs at least two hits, the first blast and the later one; for the others one is
            // enough.
            text.Lasts(N(m, 2));
            text.PromiseEach(m.Value, (play, foe) =>
                foe.Hits.TrueForAll(hit => SkillText.IsAbout(hit.Amount / play.Attack, N(m) * .01f, .06f)) && foe.Hits.Count >= (foe == play.Foes[0] ? 2 : 1)
                    ? null : $"gets {string.Join(", ", foe.Hits.Select(hit => $"{hit.Amount / play.Attack:P0}"))}");
        }),
        Line("每(?:(半)?秒|次|剑|道)", (text, m) => (text.IsRepeated, text.Pause) = (true, !m.Value.EndsWith('秒') ? 0 : m.Groups[1].Success ? .5f : 1)),
        Line("#(?:次|下|道|刀)", (text, m) => text.Times = (int)N(m)),
        Line("造成攻击#%的伤害，外加自己护甲的#%", (text, m) => text.PromiseEach(m.Value, (play, foe) => SkillText.IsAbout(foe.Hits.Sum(hit => hit.Amount),
            N(m) * .01f * play.Attack + N(m, 2) * .01f * play.User.Fighter.originArmor, .06f) ? null : $"gets {foe.Hits.Sum(hit => hit.Amount):0}")),
        Line("共再受攻击#%的伤害", (text, m) => text.PromiseEach(m.Value, (play, foe) =>
            SkillText.IsAbout(foe.Hits.Where(hit => hit.Ticks).Sum(hit => hit.Amount) / play.Attack, N(m) * .01f, .08f) ? null : "gets something else")),
        Line("(?:各|共|各共)?(?:造成|再受|受)(?:#次)?(?:共)?攻击#%的伤害", ReadDamage),
        Line("后面的各受一半", (text, m) => text.PromiseEach(m.Value, weakestFoe, (play, foe) =>
            SkillText.IsAbout(foe.Hits.Sum(hit => hit.Amount), play.Foes[0].Hits.Sum(hit => hit.Amount) * .5f, .12f) ? null : "gets something else")),
        Line("开战掷中骰子，钱上还带毒，再受#%", (text, m) =>
        {
            // The poison depends on dice, so no ticking damage at all keeps the promise too. If
            // there is any, its sum must be right.
            text.Lasts(4);
            text.PromiseEach(m.Value, (play, foe) => foe.Hits.Where(hit => hit.Ticks).Sum(hit => hit.Amount) / play.Attack is var more
                && (more == 0 || SkillText.IsAbout(more, N(m) * .01f, .06f)) ? null : "gets something else");
        }),
        Line("([人妖仙])着火#秒", (text, m) => Ticks(text, m, N(m, 2), Those(text, m))),
        Line("(?:点燃|中毒|流血)(?:他们|~|对方)?#秒", (text, m) => Ticks(text, m, N(m), text.Whom)),
        Line("暴击时(?:再补一刀，)?追加#%(?:的伤害)?", (text, m) => Given(text, IsCritical, () => Extra(text, m, N(m) * Client.Game.Critical, text.Whom))),
        Line("破了甲的再受#%(?:的伤害)?", (text, m) => Given(text, IsArmourBroken, () => Extra(text, m, N(m), text.Whom))),
        Line("([人妖仙]|男子和妖怪)再受#%(?:的伤害)?", (text, m) => Extra(text, m, N(m, 2), Those(text, m))),
        Line("眼前的@和自己再受#%(?:的伤害)?", (text, m) => Extra(text, m, N(m), play => [play.Foes[0], play.User])),
        Line("每一爪还抓到生命最少的@，追加#%", (text, m) => text.PromiseEach(m.Value, weakestFoe, (play, foe) => foe.Hits.Count(hit => hit.Extra) == 3
            && SkillText.IsAbout(foe.Hits.Sum(hit => hit.Amount) / play.Blow, N(m) * .01f, .07f) ? null : "gets something else")),
        Line("再?[砍射]下对方生命上限的#%，至多#点", (text, m) => text.PromiseEach(m.Value, (play, foe) =>
            foe.Hits.Sum(hit => hit.Amount) >= Math.Min(N(m) * .01f * foe.Fighter.HPMax, N(m, 2)) ? null : "loses less")),
        Line("每第#箭无视护甲和护盾", (text, m) =>
        {
            // The empty action changes nothing in the fight, but it gives this promise a Moment of
            // its own. That matters because the check itself goes on fighting and would spoil the
            // records for other promises.
            At(text, Occasion.Swing, target);
            Given(text, _ => { }, () => text.Promise(m.Value, play =>
            {
                play.Foes[0].Fighter.characterBuff.buffImmunity.Start(99, 100, "", 0, 0f);
                // Two full rounds are shot at a shielded foe, and exactly two arrows may hurt him.
                // For every third arrow that is two of six.
                var passed = Enumerable.Range(0, 2 * (int)N(m)).Count(_ =>
                {
                    // Without this the hits of an arrow that passed would be counted again for the
                    // next ones.
                    play.Foes[0].Forget();
                    play.Swing();
                    play.Watch(.5f);
                    return play.Foes[0].Hits.Count > 0;
                });
                return passed == 2 ? null : $"{passed} of {2 * N(m)} pass";
            }));
        }),
        Line("烫到身边的@", (text, m) => text.PromiseEach(m.Value, target, (_, foe) => foe.Hits.Count > 0 ? null : "feels nothing")),
        Line("追加#%(?:的伤害)?", (text, m) => Extra(text, m, N(m), text.Whom)),
        Line("再补一刀", (text, m) => text.PromiseEach(m.Value, (_, foe) => foe.Hits.Exists(hit => hit.Extra) ? null : "gets one blow")),
        Line("把(?:其中|伤害的)#%化为(?:自己的)?生命", (text, m) => text.Promise(m.Value, play =>
            SkillText.IsAbout(play.User.Cures.Sum(cure => cure.Amount), N(m) * .01f * play.Foes.Sum(foe => foe.Hits.Where(hit => !hit.Extra).Sum(hit => hit.Amount)), .02f)
                ? null : $"he gets {play.User.Cures.Sum(cure => cure.Amount):0}")),
        Line("#秒内把受到伤害的#%还给出手的@", (text, m) => ReadReturn(text, m, N(m, 2))),

        // Healing.
        Line("之后#秒再恢复攻击#%的生命", (text, m) =>
        {
            // Only ticking cures count here; the immediate one belongs to the phrase before.
            text.Lasts(N(m));
            text.PromiseEach(m.Value, (play, friend) =>
                SkillText.IsAbout(friend.Cures.Where(cure => cure.Ticks).Sum(cure => cure.Amount) / play.Attack, N(m, 2) * .01f, .02f) ? null : "gets something else");
        }),
        Line("再补上~所失生命的#%", (text, m) => text.PromiseEach(m.Value, (_, friend) => friend.Cures.Count > 1 ? null : "gets nothing more")),
        Line("每挨一下，就鼓回这一下#%的生命", (text, m) => ReadReturn(text, m, N(m), returned: play => play.User.Cures.Sum(cure => cure.Amount))),
        Line("恢复这一击#%的生命", (text, m) => text.Promise(m.Value, play => play.User.Cures.Count > 0 ? null : "he gets nothing")),
        Line("恢复攻击#%的生命，生命最少的同伴喝双份", (text, m) => text.PromiseEach(m.Value, (play, friend) =>
            SkillText.IsAbout(friend.Cures.Sum(cure => cure.Amount) / play.Attack, N(m) * (friend == play.Friends[0] ? .02f : .01f), .02f) ? null : "gets something else")),
        Line("恢复攻击#%的生命，每用一次再多#%", (text, m) =>
        {
            // The growth is linear, counted from the first cast. With 100 % and 20 % more each
            // time, the first gives 1.0 of the attack, the second 1.2 and the fourth 1.6.
            foreach (var casts in (int[])[1, 2, 4])
                text.Promises.Add(new(m.Value, text.When with { Casts = casts }, play => SkillText.IsAbout(
                    play.Friends[0].Cures.Sum(cure => cure.Amount) / play.Attack, N(m) * .01f * (1 + N(m, 2) * .01f * (casts - 1)), .02f) ? null : $"the {casts}. gives something else"));
        }),
        Line("恢复全部生命", (text, m) => text.Promise(m.Value, play => play.User.Fighter.HP == play.User.Fighter.HPMax ? null : "he lacks some")),
        Line("恢复攻击#%的生命", (text, m) => Cure(text, m, play => play.Attack)),
        Line("恢复~?#%的生命", (text, m) => Cure(text, m, play => play.Friends[0].Fighter.HPMax)),
        Line("恢复失去生命的#%", (text, m) => text.Promise(m.Value, play => SkillText.IsAbout(play.User.Cures.FirstOrDefault().Amount,
            play.User.Fighter.HPMax * (1 - SkillPlay.UsersLife) * N(m) * .01f, .02f) && play.User.Cures.Count == text.Longest ? null : "he gets something else")),
        Line("打碎(?:他们|~)?的?护盾(和控制免疫)?", (text, m) => Given(text, play =>
        {
            // Foes get a shield first, as there would be nothing to break otherwise. Immunity to
            // control is added only if the text names it, which the optional first group tells.
            foreach (var foe in play.Foes)
            {
                foe.Fighter.characterBuff.buffImmunity.Start(99, 30, "", 0, 0f);
                if (m.Groups[1].Success)
                    foe.Fighter.characterBuff.BuffImmunityControl.Start(99, "", 0);
            }
        }, () => text.PromiseEach(m.Value, (_, foe) =>
            foe.Fighter.characterBuff.buffImmunity.value == 0 && !foe.Fighter.characterBuff.BuffImmunityControl.isAffect ? null : "is still safe"))),
        Line("好状态(?:全散)?", (text, m) => Given(text, play => play.Foes[0].Fighter.characterBuff.buffHit.Start(99, 50, "", 0),
            () => text.PromiseEach(m.Value, target, (_, foe) => foe.Fighter.characterBuff.buffHit.value <= 0 ? null : "keeps his"))),
        Line("解除坏状态", (text, m) => Given(text, play =>
        {
            // The whole team gets a lowered hit value to be rid of. The check wants exactly 0, so
            // neither the bad state nor a good one in its place may remain.
            foreach (var friend in play.Team)
                friend.Fighter.characterBuff.buffHit.Start(99, -50, "", 0);
        }, () => text.PromiseEach(m.Value, team, (_, friend) => friend.Fighter.characterBuff.buffHit.value == 0 ? null : "keeps his"))),
        Line("以#%的生命站起来", (text, m) =>
        {
            text.When = new(Occasion.DeadlyHurt, Given: play => play.Unlock());
            text.Promise(m.Value, play => SkillText.IsAbout(play.User.Fighter.HP / play.User.Fighter.HPMax, N(m) * .01f, .01f) ? null : "he has another share of life");
        }),

        // Control.
        Line("其中的男子和妖怪#秒", (text, m) =>
        {
            // Whom is copied here and filtered only during the check, so the stun is asked of the
            // fitting ones among those the sentence spoke of at this point.
            var whom = text.Whom;
            text.PromiseTime(m.Value, Trait.Faint, play => whom(play).Where(IsNoWoman), N(m));
        }),
        Line("([人妖仙])被震[慑晕]#秒", (text, m) => text.PromiseTime(m.Value, Trait.Faint, Those(text, m), N(m, 2))),
        Line("[打吹]得~一愣", (text, m) => text.PromiseEach(m.Value, (_, foe) => foe[Trait.Stun] is null ? "doesn't flinch" : null)),
        Line("(?:把打~的@)?[推撞]开(?:他们)?", (text, m) =>
        {
            // Unlike At, this keeps the rest of When, such as a chance told before. For a cast the
            // push belongs to the cast itself and the occasion stays.
            if (text.When.Occasion != Occasion.Cast)
                text.When = text.When with { Occasion = Occasion.Hurt };
            text.PromiseEach(m.Value, target, (_, foe) => Vector3.Distance(foe.Start, foe.Fighter.transform.Position) > .2f ? null : "stands where he stood");
        }),
        Line("(?:随即)?退[开后]一步", (text, m) => text.Promise(m.Value, play => Vector3.Distance(play.User.Start, play.User.Fighter.transform.Position) > .5f ? null : "he stays")),
        Line("粘住脚步#秒", (text, m) => State(text, m, Trait.MoveSpeed)),
        Line("#秒内不能被治疗", (text, m) => State(text, m, Trait.NoCure)),
        Line("#秒内不能再加", (text, m) => State(text, m, Trait.NoShield)),
        Line("#秒内不受控制", (text, m) => State(text, m, Trait.Free)),
        Line("(?:自己)?找回控制免疫", (text, m) => text.Promise(m.Value, play => play.User.Fighter.characterBuff.BuffImmunityControl is { isAffect: true, time: < 0 }
            ? null : "he can be controlled")),
        Line("会被击晕", (text, m) => Given(text, play => play.User.Fighter.characterBuff.BuffImmunityControl.Start(-1, "", 0),
            () => text.Promise(m.Value, play => play.User.Fighter.characterBuff.BuffImmunityControl.isAffect ? "he is immune to it" : null))),
        Line("忘了招式#秒", (text, m) => State(text, m, Trait.Silence)),
        Line("大妖若已失去免疫，再多#秒", (_, _) => { }),
        Line("(?:击晕|冰冻|迷住|冻住|熏倒|让他们睡|都被震慑)(?:他们|~)?#秒", (text, m) => State(text, m, Trait.Faint)),
        Line("缠住(?:他们|~)?#秒", (text, m) => State(text, m, Trait.MoveSpeed)),
        Line("嘲讽所有@#秒", (text, m) => text.PromiseTime(m.Value, Trait.Taunt, foes, N(m))),
        Line("嘲讽身边#名@#秒", (text, m) => text.PromiseTime(m.Value, Trait.Taunt, Nearest((int)N(m)), N(m, 2))),
        Line("嘲讽(?:他们|~)?#秒", (text, m) => State(text, m, Trait.Taunt)),
        Line("#秒内不能出招", (text, m) => State(text, m, Trait.Silence)),
        Line("#秒内不受伤害", (text, m) => State(text, m, Trait.Suffered)),

        // Other skills of the user.
        Line("「([^」]+)」立刻备好", (text, m) => Given(text, play => play.SlotOf(m.Groups[1].Value).currentCD = 99,
            () => text.Promise(m.Value, play => play.SlotOf(m.Groups[1].Value).currentCD <= 0 ? null : "it isn't"))),
        Line("「([^」]+)」(?:补刀的机会便涨一成|更容易见血|的第二槌更响)", (text, m) => text.Promise(m.Value, play =>
            play.SlotOf(m.Groups[1].Value) is var slot && slot.args.Where((arg, i) => arg > slot.clientInfo!.GetEffectParam(i)).Any() ? null : "it stays the same")),

        // Attributes. A duration stands before or behind them.
        Line("瞪上#秒，受到的伤害减少#%；终究眨了眼，#秒内受到的伤害提高#%", (text, m) =>
        {
            // The groups are in turn the seconds of the stare, its reduction, the seconds of the
            // blink and its increase. Two equal blows fall in the middle of each phase, and only
            // their ratio is checked. For 4 s with 50 % less, then 2 s with 20 % more, they come
            // at 3 and 6, and the second must hurt 120 / 50 = 2.4 times as much.
            var (stares, blinks) = (N(m), N(m, 3));
            text.Lasts(stares + blinks);
            Given(text, play =>
            {
                foreach (var moment in (float[])[stares * .5f, stares + blinks * .5f])
                    play.Later(1 + moment, () => play.User.Fighter.Damage(false, 100, false, play.Foes[0].Fighter, false));
            }, () => text.Promise(m.Value, play => play.User.Hits is [{ Amount: var first }, { Amount: var second }]
                && SkillText.IsAbout(second / first, (100 + N(m, 4)) / (100 - N(m, 2)), .02f) ? null : "feels both blows alike"));
        }),
        Line("受到的伤害减半", (text, m) => text.PromiseChange(m.Value, Trait.Suffered, -50, true)),
        Line("(?:造成的)?伤害降低#%", (text, m) => text.PromiseChange(m.Value, Trait.Dealt, -N(m), true)),
        Line("更难被暴击", (text, m) => text.PromiseTime(m.Value, Trait.DeCritical)),
        Line("坏状态缩短#%", (text, m) => text.PromiseChange(m.Value, Trait.Harm, -N(m), true)),
        Line("招式冷却慢一半", (text, m) => text.PromiseChange(m.Value, Trait.Of("招式冷却"), -50, true)),
        Line("招式冷却停住", (text, m) => text.PromiseChange(m.Value, Trait.Of("招式冷却"), -100, true)),
        Line("(?:减速|慢)#%", (text, m) => text.PromiseChange(m.Value, Trait.MoveSpeed, -N(m), true)),
        Line("招式冷却加快#%", (text, m) => text.PromiseChange(m.Value, Trait.Of("招式冷却"), N(m), true)),
        Line("(受到的伤害|攻击|攻速|命中|闪避|护甲|破防|暴击效果|暴击|减伤|吸血|生命)(?:就|最多)?(提高|降低)#(%|点)", (text, m) =>
        {
            (text.LastTrait, text.LastAmount) = (Trait.Of(m.Groups[1].Value), N(m, 3) * (m.Groups[2].Value == "提高" ? 1 : -1));
            // The trait and the signed amount are kept for “再提高#%”, which promises the total: 20 %
            // and then 10 % more must be seen as one change of 30 %.
            text.PromiseChange(m.Value, text.LastTrait, text.LastAmount, m.Groups[4].Value == "%");
        }),
        Line("再提高#%", (text, m) => text.PromiseChange(m.Value, text.LastTrait!, text.LastAmount + N(m), true)),
        Line("护甲，使其降低#%", (text, m) => text.PromiseChange(m.Value, Trait.Of("护甲"), -N(m), true)),
        Line("持续#秒", (text, m) =>
        {
            // Each waiting change is checked for the group that was meant when it was read, not
            // for the one the sentence speaks of now.
            foreach (var (trait, whom) in text.Untimed)
                text.PromiseTime(m.Value, trait, whom, N(m));
            // Cleared so that the next duration in the text doesn't apply to these changes again.
            text.Untimed.Clear();
            text.Lasts(N(m));
        }),
        Line("#秒内|之后#秒|(?:缩进壳里|余音绕梁|照|下|烧上|烧红|冻上|向前|每|在|睡)#秒", (text, m) =>
        {
            // Each alternative brings its own number group and only one of them takes part in a
            // match. Group 0 is the whole phrase and is skipped. The next PromiseTime without
            // explicit seconds uses the value up and resets it.
            text.Seconds = SkillText.Number(m.Groups.Values.Skip(1).First(group => group.Success).Value);
            text.Lasts(text.Seconds.Value);
        }),
        Line("中毒(?=，)|[人妖仙]多[晕冻缠烧]#秒", (_, _) => { }), // The latter stretches what stands before it.
    ];

    /// <summary>
    /// \G ties the match to the position where the reader stands; without it a phrase further on
    /// would be taken too early. Each # becomes a capturing group and shifts the numbers of those
    /// after it: “(#%|一半)” holds group 1 with the sign and group 2 without it. @ and ~ capture
    /// nothing.
    /// </summary>
    static (Regex, Action<SkillText, Match>) Line(string words, Action<SkillText, Match> read) => (new(
        @"\G(?:" + words.Replace("#", @"(\d+(?:\.\d+)?|[一两二三四五六七八九十])").Replace("@", "(?:敌人|英雄)").Replace("~", "[他她它]") + ")"), read);

    /// <summary>
    /// The group may include the percent sign, since Number trims it.
    /// </summary>
    static float N(Match match, int group = 1) => SkillText.Number(match.Groups[group].Value);

    /// <summary>
    /// Both are set together, so that nobody stays spared on account of an earlier sentence.
    /// </summary>
    static void Speak(SkillText text, Group whom, Group spared) => (text.Whom, text.Spared) = (whom, spared);

    /// <summary>
    /// Starts a new occasion. Only the delay survives; a chance, a number of casts or a given
    /// condition told before is dropped, so such words count only if they follow the occasion.
    /// </summary>
    static void At(SkillText text, Occasion occasion, Group whom)
    {
        text.When = new(occasion, After: text.When.After);
        Speak(text, whom, nobody);
    }

    /// <summary>Promises something that needs a fight of its own.</summary>
    static void Given(SkillText text, Action<SkillPlay> given, Action promise)
    {
        // Promise copies When at the moment it is called, so changing it around the action is
        // enough. Restoring it keeps the special condition away from the words that follow. A
        // condition that When already had is replaced, not combined.
        var when = text.When;
        text.When = when with { Given = given };
        promise();
        text.When = when;
    }

    /// <summary>
    /// Raises the foes' ExtraBeCritical so far that a promise about critical blows needn't wait for
    /// luck.
    /// </summary>
    static void IsCritical(SkillPlay play)
    {
        foreach (var foe in play.Foes)
            foe.Fighter.characterAttack.ExtraBeCritical = 1e5f;
    }

    /// <summary>
    /// Lowers the defence of all foes before the fight, for promises about those with broken
    /// armour.
    /// </summary>
    static void IsArmourBroken(SkillPlay play)
    {
        foreach (var foe in play.Foes)
            foe.Fighter.characterBuff.buffChangeDefense.StartManual(-.5f, "", 0);
    }

    /// <summary>
    /// False as well for a fighter whose attack never changed, because a missing change doesn't fit
    /// the pattern.
    /// </summary>
    static bool IsStronger(Witness witness) => witness[Trait.Of("攻击")] is { Peak: > 0 };

    static bool IsNoWoman(Witness witness) => !witness.Fighter.characterState.heroInfo!.Data.IsGirl;

    /// <summary>Those of whom the sentence speaks and who belong to the people that the match names.</summary>
    static Group Those(SkillText text, Match match)
    {
        // The first group of the match must hold the people; PeopleOf throws on a word it doesn't
        // know. Whom is copied now, while the filter runs on the witnesses of the play.
        var (whom, word) = (text.Whom, match.Groups[1].Value);
        return play => whom(play).Where(word == "男子和妖怪" ? IsNoWoman : witness => witness.People == SkillText.PeopleOf(word));
    }

    /// <summary>
    /// Distances are taken from the starting places, so a push during the fight changes nothing.
    /// The target is at distance 0 from himself and therefore counts: Nearest(3) is he and two
    /// others. With fewer foes than asked for, all are taken.
    /// </summary>
    static Group Nearest(int count) => play => play.Foes.OrderBy(foe => Vector3.Distance(foe.Start, play.Foes[0].Start)).Take(count);

    /// <summary>
    /// The seconds come from the first group of the match, so a duration told earlier in Seconds
    /// stays untouched.
    /// </summary>
    static void State(SkillText text, Match match, Trait trait) => text.PromiseTime(match.Value, trait, text.Whom, N(match));

    /// <summary>
    /// Reads a blow together with what earlier words said of it. It promises the right amount for
    /// those who are meant and no blow for those who are spared.
    /// </summary>
    static void ReadDamage(SkillText text, Match match)
    {
        // Copied because the check runs after the text has been read, when EndBlow and later
        // sentences have changed these values.
        var (promised, times, spared, isRepeated, isCrowded, pause) = (N(match, 2) * .01f, text.Times, text.Spared, text.IsRepeated, text.IsCrowded, text.Pause);
        // A number inside the phrase itself wins over one that was told before it.
        if (match.Groups[1].Success)
            times = (int)N(match);
        // With “共” the percentage is the sum of the hits, otherwise that of each hit.
        var isSum = match.Value.Contains('共');
        text.PromiseEach(match.Value, (play, foe) =>
        {
            // A skill may both strike and leave ticking damage, and only one kind belongs to this
            // phrase. A repeated blow means the ticks if there are any; a sum means them only if
            // there is nothing else; a plain blow never does.
            var ticks = isRepeated ? foe.Hits.Exists(hit => hit.Ticks) : isSum && foe.Hits.TrueForAll(hit => hit.Ticks);
            var blows = foe.Hits.FindAll(hit => !hit.Extra && hit.Ticks == ticks);
            // OffBeat uses the longest duration of the whole text, which is complete by now, so a
            // duration told behind the blow counts too.
            if (text.OffBeat(blows, pause, foe) is { } odd)
                return odd;
            var hits = blows.ConvertAll(hit => hit.Amount / play.Attack);
            // For 150 % a hit may be from 1.39 to 1.61 times the attack. The number of hits must
            // be exact, and one if none is told, unless blows repeat or foes stand close together.
            // The test for at least one hit is needed because TrueForAll is true for an empty
            // list.
            var isRight = isSum ? SkillText.IsAbout(hits.Sum(), promised, .06f)
                : hits.Count > 0 && hits.TrueForAll(hit => SkillText.IsAbout(hit, promised, .06f)) && (isRepeated || isCrowded || hits.Count == Math.Max(times, 1));
            return isRight ? null : $"gets {(hits.Count == 0 ? "nothing" : string.Join(", ", hits.Select(hit => $"{hit:P0}")))}";
        });
        // Extra hits on the spared are allowed, as phrases about extra damage name their own
        // victims.
        text.Promise(match.Value, play => spared(play).FirstOrDefault(foe => foe.Hits.Exists(hit => !hit.Extra)) is { } hurt ? $"{hurt.Name} is hit too" : null);
        // The next blow in the text starts without this one's count and rhythm.
        text.EndBlow();
    }

    /// <summary>Extra damage is a share of what the blow deals without the bonus of higher grades.</summary>
    static void Extra(SkillText text, Match match, float percent, Group whom) => text.PromiseEach(match.Value, whom, (play, foe) =>
    {
        // All extra hits are added up, so a bonus split over several blows passes. For 30 % the
        // sum may be from about 0.26 to 0.34 of the blow.
        var extra = foe.Hits.Where(hit => hit.Extra).Sum(hit => hit.Amount) / play.Blow;
        return SkillText.IsAbout(extra, percent * .01f, .07f) ? null : $"gets {extra:P0} more";
    });

    static void Ticks(SkillText text, Match match, float seconds, Group whom)
    {
        // Lasts adds the favoured people's extra seconds by itself, so the plain number is passed.
        text.Lasts(seconds);
        // One tick a second is expected, give or take one: 5 s allow 4 to 6. A witness of the
        // favoured people with 2 s more needs 6 to 8.
        text.PromiseEach(match.Value, whom, (_, foe) =>
            foe.Hits.Count(hit => hit.Ticks) is var ticks && Math.Abs(ticks - seconds - text.MoreFor(foe)) <= 1 ? null : $"feels it {ticks} times");
    }

    /// <summary>The user gets 100 damage in the middle of the play.</summary>
    static void ReadReturn(SkillText text, Match match, float percent, Action<SkillPlay>? given = null, Func<SkillPlay, float>? returned = null)
    {
        // Because the damage is 100, the percentage is also the amount expected back. A shield
        // that stops 50 of it and returns half of that must thus bring 25. What comes back is the
        // target's hits, unless the caller measures something else, such as the user's cures.
        text.Lasts(2);
        Given(text, play =>
        {
            given?.Invoke(play);
            play.Later(1.5f, () =>
            {
                // Drops what the skill itself did to the target, so that only the returned damage
                // is counted.
                play.Foes[0].Forget();
                play.User.Fighter.Damage(false, 100, false, play.Foes[0].Fighter, false);
            });
        }, () => text.Promise(match.Value, play => (returned?.Invoke(play) ?? play.Foes[0].Hits.Sum(hit => hit.Amount)) is var back && SkillText.IsAbout(back, percent, .02f) ? null
            : $"100 damage brings back {back:0.#}"));
    }

    /// <summary>
    /// The percentage refers to what whole returns, such as the attack or a full life.
    /// </summary>
    static void Cure(SkillText text, Match match, Func<SkillPlay, float> whole)
    {
        var (times, pause) = (text.Times, text.Pause);
        // “再补上” announces a further cure of another size, so cures that don't fit the percentage
        // are then accepted.
        var isAll = !text.Text.Contains("再补上");
        text.PromiseEach(match.Value, (play, friend) =>
        {
            // Ticking cures are looked at only if there are no others; otherwise they belong to
            // another phrase. Without any cure the list stays empty and the promise is broken
            // below.
            var ticks = friend.Cures.TrueForAll(cure => cure.Ticks);
            var blows = friend.Cures.FindAll(cure => cure.Ticks == ticks);
            if (text.OffBeat(blows, pause, friend) is { } odd)
                return odd;
            var cures = blows.ConvertAll(cure => cure.Amount / whole(play));
            var right = cures.Count(cure => SkillText.IsAbout(cure, N(match) * .01f, .02f));
            // The number told is a minimum here: more cures are fine as long as each has the right
            // size.
            return right >= Math.Max(times, 1) && (right == cures.Count || !isAll) ? null
                : $"gets {(cures.Count == 0 ? "nothing" : string.Join(", ", cures.Select(cure => $"{cure:P0}")))}";
        });
        text.EndBlow();
    }
}
