using System.Globalization;
using System.Text.RegularExpressions;
using GameClient;

namespace Tests.Battle.Skills;

/// <summary>A part of a text that a fight can keep or break.</summary>
/// <param name="Broken">Returns what happened instead, or null.</param>
sealed record Promise(string Words, Moment When, Func<SkillPlay, string?> Broken);

/// <summary>
/// Reads a skill's text from left to right with the table of <see cref="SkillWords"/>. What no line of the table takes is colour, unless
/// it holds a number, names an effect or tells whom it strikes.
/// </summary>
sealed partial class SkillText
{
    public delegate IEnumerable<Witness> Group(SkillPlay play);

    string colour = "";

    public SkillText(string text, bool isCast)
    {
        Text = text;
        When = new(isCast ? Occasion.Cast : Occasion.Always);
        Whom = play => [play.User];
        if (Favourite.Match(text) is { Success: true } favourite)
            (favoured, moreSeconds) = (PeopleOf(favourite.Groups[1].Value), Number(favourite.Groups[2].Value));
        for (var at = 0; at < text.Length;)
            at += Read(at);
        EndColour();
    }

    public string Text { get; }
    public List<Promise> Promises { get; } = [];

    /// <summary>The parts that nobody understands.</summary>
    public List<string> Unread { get; } = [];

    /// <summary>How long something of it lasts.</summary>
    public float Longest { get; private set; }

    // What the words so far say about those that follow.

    public Moment When { get; set; }

    /// <summary>Whom the sentence speaks of, and who must stay untouched.</summary>
    public Group Whom { get; set; }
    public Group Spared { get; set; } = _ => [];

    /// <summary>How often the next blow falls; 0 if the text doesn't tell.</summary>
    public int Times { get; set; }

    /// <summary>Whether the next blow falls again and again.</summary>
    public bool IsRepeated { get; set; }

    /// <summary>The seconds from one blow to the next; 0 if the text doesn't tell.</summary>
    public float Pause { get; set; }

    /// <summary>Whether those who stand close together are hit more than once.</summary>
    public bool IsCrowded { get; set; }

    public Trait? LastTrait { get; set; }
    public float LastAmount { get; set; }

    /// <summary>A duration that the text tells before its effect.</summary>
    public float? Seconds { get; set; }

    /// <summary>The changes whose duration is still to come.</summary>
    public List<(Trait Trait, Group Whom)> Untimed { get; } = [];

    readonly EthincType favoured;
    readonly float moreSeconds;

    [GeneratedRegex(@"\d|造成|恢复|提高|降低|击晕|冰冻|减速|嘲讽|中毒|点燃|流血|追加|再受|加快|缩短|打碎|解除|吸血|不能|免疫|化为|对.*(?:敌人|英雄)")]
    private static partial Regex Meaning { get; }

    /// <summary>An effect that lasts longer on one people.</summary>
    [GeneratedRegex(@"([人妖仙])多[晕冻缠烧](\d+(?:\.\d+)?)秒")]
    private static partial Regex Favourite { get; }

    int Read(int at)
    {
        foreach (var (words, read) in SkillWords.Table)
            if (words.Match(Text, at) is { Success: true, Length: > 0 } match)
            {
                EndColour();
                read(this, match);
                return match.Length;
            }
        if (Text[at] is '，' or '；' or '。' or '：')
            EndColour();
        else
            colour += Text[at];
        return 1;
    }

    void EndColour()
    {
        if (Meaning.IsMatch(colour))
            Unread.Add(colour);
        colour = "";
    }

    public void Promise(string words, Func<SkillPlay, string?> broken) => Promises.Add(new(words, When, broken));

    /// <summary>Promises something of everybody whom the sentence speaks of. What comes by chance is told of the target alone.</summary>
    public void PromiseEach(string words, Func<SkillPlay, Witness, string?> broken) => PromiseEach(words, Whom, broken);

    public void PromiseEach(string words, Group whom, Func<SkillPlay, Witness, string?> broken)
    {
        var isChancy = When.Chance is not null;
        Promise(words, play =>
        {
            foreach (var witness in isChancy ? whom(play).Take(1) : whom(play))
                if (broken(play, witness) is { } what)
                    return $"{witness.Name} {what}";
            return null;
        });
    }

    public void PromiseChange(string words, Trait trait, float amount, bool isPercent)
    {
        PromiseEach(words, (_, witness) =>
        {
            if (witness[trait] is not { } change)
                return $"has the same {trait.Words} as before";
            var peak = isPercent ? change.Peak / trait.Origin(witness.Fighter) * 100 : change.Peak;
            return IsAbout(peak, amount, .03f, .3f) ? null : $"changes by {peak:0.#}";
        });
        PromiseTime(words, trait);
    }

    /// <summary>Promises a state, or a change whose amount the text leaves open.</summary>
    public void PromiseTime(string words, Trait trait)
    {
        if (Seconds is { } known)
            PromiseTime(words, trait, Whom, known);
        else
            Untimed.Add((trait, Whom));
        Seconds = null;
    }

    public void PromiseTime(string words, Trait trait, Group whom, float seconds)
    {
        Lasts(seconds);
        PromiseEach(words, whom, (_, witness) =>
        {
            if (witness[trait] is not { } change)
                return $"never has “{trait.Words}”";
            var lasted = (float)(change.To - change.From);
            return IsAbout(lasted, seconds + MoreFor(witness), .03f, .1f) ? null : $"has “{trait.Words}” for {lasted:0.0} s";
        });
    }

    public float MoreFor(Witness witness) => favoured != EthincType.None && witness.People == favoured ? moreSeconds : 0;

    /// <summary>Forgets how often the last blow falls.</summary>
    public void EndBlow() => (Times, IsRepeated, Pause) = (0, false, 0);

    /// <summary>Tells if blows that fall in a rhythm come too early, too late or too seldom. Who is carried along leaves them earlier.</summary>
    public string? OffBeat(List<Witness.Blow> blows, float pause, Witness witness)
    {
        if (pause == 0)
            return null;
        if (blows.Zip(blows.Skip(1)).FirstOrDefault(pair => !IsAbout((float)(pair.Second.At - pair.First.At), pause, .1f)) is { Second.At: > 0 } pair)
            return $"waits {pair.Second.At - pair.First.At:0.00} s for the next one";
        var times = (Longest - moreSeconds + MoreFor(witness)) / pause;
        return Math.Abs(blows.Count - times) <= 1 || Text.Contains("卷入") ? null : $"feels it {blows.Count} times";
    }

    public void Lasts(float seconds) => Longest = Math.Max(Longest, seconds + moreSeconds);

    public static bool IsAbout(float value, float promised, float share, float more = .02f) =>
        Math.Abs(value - promised) <= Math.Abs(promised) * share + more;

    public static EthincType PeopleOf(string word) => word switch
    {
        "人" => EthincType.Human,
        "妖" => EthincType.Monster,
        "仙" => EthincType.Immortal,
        _ => throw new ArgumentException(word),
    };

    /// <summary>Reads a number in digits or in words.</summary>
    public static float Number(string words) => words switch
    {
        "一半" => 50,
        "一成" => 10,
        "两" => 2,
        _ when "零一二三四五六七八九十".IndexOf(words, StringComparison.Ordinal) is >= 0 and var number => number,
        _ => float.Parse(words.TrimEnd('%'), CultureInfo.InvariantCulture),
    };
}
