/*
 * Holds a skill's description against what the skill does in a fight. Faults has the text read
 * into promises, groups them by the moment at which they apply and gives each group its own
 * SkillPlay. Happen brings that moment about, and afterwards each promise looks at the play and
 * tells whether it was broken. Where chance is involved, Count repeats the event and Compare
 * judges the number. Faults come back as sentences, and no sentence means that text and skill
 * agree.
 */
using GameClient;

namespace Tests.Battle.Skills;

/// <summary>Plays a skill as often as its text needs and tells where the fights differ from it.</summary>
static class SkillCheck
{
    /// <summary>How often something is tried that comes by chance.</summary>
    const int Casts = 100, Events = 400;

    /// <summary>
    /// The sequence is lazy: nothing is played until somebody enumerates it, and each fault is
    /// handed out before the next group begins.
    /// </summary>
    public static IEnumerable<string> Faults(int figure, GameClient.SkillInfo skill)
    {
        var text = new SkillText(skill.GetDescription(), skill.Data.Initiative);
        foreach (var unread in text.Unread)
            yield return $"Nobody can read “{unread}”; teach it to {nameof(SkillWords)}.";
        foreach (var promises in text.Promises.GroupBy(promise => promise.When))
        {
            var when = promises.Key;
            // It is disposed at the end of each turn, so its fighters are gone before the next
            // play sets up the same court.
            using var play = new SkillPlay(figure, skill, when);
            play.Watch(when.After + .1f);
            if (Happen(play, when, text.Longest, [.. promises]) is { } fault)
                yield return fault;
            // The longest time named in the text has to pass, and some more for the skill itself,
            // before the promises can be judged.
            play.Watch(text.Longest + (when.Occasion == Occasion.Cast ? 4 : 1));
            // A cast that works by chance is left out, because Happen has already judged its
            // promises after each try.
            foreach (var promise in promises)
                if ((when.Occasion != Occasion.Cast || when.Chance is null) && promise.Broken(play) is { } what)
                    yield return $"“{promise.Words}”, but {what}.";
        }
    }

    /// <summary>Lets the moment come. What depends on chance comes often, to be counted, and once more to be seen.</summary>
    static string? Happen(SkillPlay play, Moment when, float seconds, List<Promise> promises)
    {
        var user = play.User.Fighter;
        var foe = play.Foes[0].Fighter;
        switch (when.Occasion)
        {
            case Occasion.Cast when when.Chance is { } chance:
                // With a chance of 20 % in 100 casts, 20 are expected and the deviation is 4, so 8
                // to 32 pass. A cast counts only if all promises hold together, and Calm keeps the
                // effects of the one before out of it.
                return Compare(chance, Count(Casts, () =>
                {
                    play.Calm();
                    play.Cast();
                    play.Watch(seconds + 1.5f);
                    return promises.TrueForAll(promise => promise.Broken(play) is null);
                }), Casts);
            case Occasion.Cast:
                // The earlier casts run out and are wiped away, so only the last one is left to be
                // judged.
                for (var i = 1; i < when.Casts; i++)
                {
                    play.Cast();
                    play.Watch(seconds + 3);
                    play.Calm();
                }
                play.Cast();
                return null;
            case Occasion.Attack:
                return Answer(play, when, () => user.characterAttack.DoAttack?.Invoke());
            case Occasion.Hurt or Occasion.CriticalHurt:
                return Answer(play, when, () =>
                {
                    // His life is restored before each blow, so that hundreds of them don't wear
                    // him down.
                    user.HP = user.HPMax * SkillPlay.UsersLife;
                    user.Damage(when.Occasion == Occasion.CriticalHurt, 1, false, foe, false);
                });
            case Occasion.Dodge:
                return Answer(play, when, () => user.DoDodge?.Invoke());
            case Occasion.Swing when when.Chance is { } chance:
                var fault = Compare(chance, Count(Events, Strike), Events);
                // The count has ended on any result, so he strikes on until one swing works and
                // its effect is there for the promises to see. If none does, the loop gives up
                // after as many tries.
                for (var i = 0; i < Events && !Strike(); i++) { }
                return fault;
            case Occasion.Swing:
                play.Swing();
                return null;
            case Occasion.LowLife:
                // For a limit of 30 % he is first set to 32 %, where nothing may happen yet, and
                // then to 28 %.
                user.HP = user.HPMax * (when.LowLife + 2) * .01f;
                play.Watch(.1f);
                var early = play.User.IsChanged;
                user.HP = user.HPMax * (when.LowLife - 2) * .01f;
                return early ? "It acts at more life." : null;
            case Occasion.DeadlyHurt when when.Chance is { } chance:
                // A delegate returns what its last handler returns, so adding this one makes the
                // answer true.
                user.doPreDeath += () => true;
                return Compare(chance, Count(Events, () =>
                {
                    // From full life each blow is deadly by itself, and any life left means that
                    // the skill has saved him.
                    user.HP = user.HPMax;
                    user.Damage(false, user.HPMax, false, foe, true);
                    return user.HP > 0;
                }), Events);
            case Occasion.DeadlyHurt:
                user.Damage(false, user.HPMax, false, foe, true);
                return null;
            case Occasion.Death:
                user.Suicide();
                return null;
            default:
                return null;
        }

        bool Strike()
        {
            play.Calm();
            play.Swing();
            play.Watch(.4f);
            return play.Foes[0].IsChanged;
        }
    }

    /// <summary>Counts how often a passive skill answers an event.</summary>
    static string? Answer(SkillPlay play, Moment when, Action happen)
    {
        if (when.Chance is not { } chance)
        {
            happen();
            return null;
        }
        if (play.User.Fighter.characterSkill.currentSkills.Find(skill => skill.skillInfo.isPassive) is not { } passive)
            return "The skill doesn't run.";
        var answers = 0;
        // The counter joins only those indices that already have a handler, so it counts what the
        // skill itself responds to. The keys are copied because the entries are replaced in the
        // loop.
        foreach (var index in passive.doSkillAffectDic.Keys.ToList())
            if (passive.doSkillAffectDic[index] is not null)
                passive.doSkillAffectDic[index] += _ => answers++;
        // Comparing before and after counts an event once, even if several handlers answer it.
        var fault = Compare(chance, Count(Events, () =>
        {
            var before = answers;
            happen();
            return answers > before;
        }), Events);
        // The effects of the counted events are cleared, then events follow until one is answered,
        // which leaves a fresh effect for the promises.
        play.Calm();
        answers = 0;
        for (var i = 0; i < Events && answers == 0; i++)
            happen();
        return fault;
    }

    static int Count(int tries, Func<bool> happens) => Enumerable.Range(0, tries).Count(_ => happens());

    /// <summary>Three standard deviations away, it's no accident.</summary>
    static string? Compare(float chance, int times, int tries) =>
        Math.Abs(times - chance * .01f * tries) <= 3 * Math.Sqrt(chance * .01f * (1 - chance * .01f) * tries) ? null : $"A chance of {chance} %, but it comes {times} times in {tries}.";
}
