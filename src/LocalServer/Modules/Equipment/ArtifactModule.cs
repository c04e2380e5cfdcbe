/*
 * Manages the artifacts a player owns: wearing, feeding, breaching, rerolling talents and ranking
 * them by power. They lie in Me.State under id and index, and the worn one has a copy in
 * Me.Profile for other players. Requests look an artifact up through Find or FindUsable, which
 * refuse missing and ended ones. Each method that changes an artifact must then call
 * UpdateProfile, or the copy goes stale. Exp runs on across levels: Intensify fills it up to the
 * level's mark, and only Breach raises the level.
 */
using System.Globalization;
using Server.Game;

namespace Server.Modules;

sealed class ArtifactModule : Module
{
    const int BoardLength = 50;
    const int MostTickets = 3;
    const int MostDiscarded = 20;

    JsonObject Owned => Me.State.Object("Artifact");

    /// <summary>Six artifacts, of which the first waits for its breach and the second is worn, and some food.</summary>
    protected internal override void OnGrown()
    {
        // Paired by position with the kinds below: 208 gets level 16, 204 gets level 10.
        int[] levels = [16, 10, 8, 6, 4, 2];
        int[] kinds = [208, 204, 205, 201, 202, 203];
        foreach (var (kind, level) in kinds.Zip(levels))
        {
            var artifact = Artifacts.Make(Tables, kind, Chance, Now);
            artifact["Level"] = level;
            // The first gets the full Exp of its own level, which Breach asks for. The others get
            // the mark of the level before, where their level begins, so level 10 starts with the
            // Exp of row 9.
            artifact["Exp"] = LevelRow(kind == kinds[0] ? level : level - 1).Int("Exp");
            Owned.Object(kind.Key())["1"] = artifact;
        }
        // Must follow the loop, since SetMain looks the artifact up in Owned.
        SetMain(kinds[1], 1);
        foreach (var item in Tables["Item"].Where(item => item.Int("ItemType") == (int)ItemKind.Artifact))
            if (Kind(item.Int("ItemParam")).Is("IsMat"))
                Give(item.ID, 3);
    }

    /// <summary>Drops the artifacts whose time is over and tells which: [id, index].</summary>
    public object?[] Check(int[] artifacts)
    {
        var ended = new List<int[]>();
        // The copy made by ToList lets Remove change the object during the loop. An id the player
        // doesn't own yields an empty object and adds nothing to the state.
        foreach (var id in artifacts.Distinct())
            foreach (var (key, artifact) in (Owned[id.Key()] as JsonObject ?? []).ToList())
                if (HasEnded(artifact!))
                {
                    var index = int.Parse(key);
                    // Remove also clears the profile if the ended artifact is worn.
                    Remove(id, index);
                    ended.Add([id, index]);
                }
        return [ended];
    }

    /// <summary>
    /// FindUsable refuses food here, so it can't be worn.
    /// </summary>
    public void SetMain(int id, int index) => Me.Profile["Artifact"] = Artifacts.Told(FindUsable(id, index), index);

    /// <summary>
    /// Once reported, this number replaces the worked-out power in PowerOf.
    /// </summary>
    public void SyncBattlePower(int power) => Me.Notes["ArtifactPower"] = power;

    /// <summary>Everybody who wears an artifact, by its power.</summary>
    public object?[] GetBattlePowerBoard()
    {
        var rows = People.All().Where(row => row["Artifact"] is JsonObject).OrderByDescending(PowerOf).Take(BoardLength).Numbered();
        foreach (var row in rows)
            row["Artifact"]!["BattlePower"] = PowerOf(row);
        return [null, rows];
    }

    /// <summary>The power of a player who has reported none, such as the thirty, is worked out as clients do it.</summary>
    int PowerOf(JsonObject profile)
    {
        if (World.FindPlayer(profile["ID"].Text())?.Notes["ArtifactPower"] is { } reported)
            return reported.Int();
        var kind = Kind(profile["Artifact"]!["ID"].Int());
        var level = profile["Artifact"]!["Level"].Int();
        var talents = profile.Object("Artifact").List("Skill").Sum(talent => Tables["ArtifactSkill"].Find(talent.Int())?.Int("Rating") ?? 0);
        // With Life 1000, Attack 100, Armor 40, level 5 and talents rated 2 in all, this is 244 +
        // 64.6 + 10 + 325 + 200, cut to 843.
        return (int)(Attribute("Life") * .244 + Attribute("Attack") * .646 + Attribute("Armor") * .25 + level * 65 + talents * 100);

        double Attribute(string column)
        {
            // The column holds a base and a gain per level: "100|20" at level 5 is 200. The
            // invariant culture keeps the decimal point independent of the machine's settings.
            var parts = Array.ConvertAll(kind.Text(column).Split('|'), part => double.Parse(part, CultureInfo.InvariantCulture));
            return parts[0] + parts[1] * level;
        }
    }

    /// <param name="food">[id, index] of each artifact that is eaten.</param>
    public object?[] Intensify(int id, int index, int[][] food)
    {
        var target = FindUsable(id, index);
        // What is missing up to the level's mark. At 0 a breach has to come first.
        var room = LevelRow(target["Level"].Int()).Int("Exp") - target["Exp"].Int();
        if (room <= 0)
            Fail(Code.AtLimit);
        // The target can't be its own food.
        if (food.Length == 0 || food.Any(mat => mat is not [_, _] || mat[0] == id && mat[1] == index))
            Fail(Code.BadRequest);

        var gain = 0;
        // Each piece is removed before the next is looked up, so one named twice is refused the
        // second time.
        foreach (var mat in food)
        {
            var exp = Find(mat[0], mat[1])["Exp"].Int();
            // The food's grade sets its worth: ExpBase 100 and ExpConvert .5 turn a piece with 250
            // Exp into 225.
            gain += Grade(mat[0]).Int("ExpBase") + (int)(exp * (float)Grade(mat[0]).Number("ExpConvert"));
            Remove(mat[0], mat[1]);
        }
        // Experience beyond the mark is lost, but the gold is charged only for what is kept: a
        // gain of 225 with room for 50 costs gold for 50.
        gain = Math.Min(gain, room);
        Pay(ItemKind.Gold, gain * Tables.Misc("Artifact.GoldConvert"));
        target.Count("Exp", gain);
        UpdateProfile(id, index);
        return [
            target["Level"].Int(),
            target["Exp"].Int(),
            .. Me.Gold.Now,
        ];
    }

    /// <summary>A failed breach costs its material and tickets and leaves the artifact as it was.</summary>
    public object?[] Breach(int id, int index, int[] tickets)
    {
        var artifact = FindUsable(id, index);
        var level = LevelRow(artifact["Level"].Int());
        if (artifact["Exp"].Int() < level.Int("Exp"))
            Fail(Code.NotYet);
        if (Tables["ArtifactLevel"].Find(level.Int("Level") + 1) is null || tickets.Length > MostTickets)
            Fail(Code.AtLimit);

        // The material's new amount has a place of its own in the reply, so it stays out of the changes.
        Pay(ItemKind.ArtifactBreach, level.Int("MatAmount"));
        DropChanges();
        // Tickets add to the row's rate: 40 and two tickets of 10 make 60. Chance.Next(100) gives
        // 0 to 99, so 60 of 100 rolls succeed, and a rate of 100 can't fail.
        var rate = level.Int("UpRate");
        foreach (var ticket in tickets)
        {
            var item = Tables["Item"].Find(ticket);
            if (item?.Int("ItemType") != (int)ItemKind.ArtifactBreachTicket)
                Fail(Code.BadRequest);
            Pay(ticket, 1);
            rate += item.Int("ItemParam");
        }
        var breached = Chance.Next(100) < rate;
        // Exp stays as it is, because the old level's mark is where the next one begins.
        if (breached)
            artifact.Count("Level");
        UpdateProfile(id, index);
        return [
            breached,
            artifact["Level"].Int(),
            artifact["Exp"].Int(),
            Amount(ItemKind.ArtifactBreach),
            Changes(),
        ];
    }

    public object?[] ResetSkill(int id, int index, int[] locked)
    {
        var artifact = FindUsable(id, index);
        // Rerolls the open slots that aren't locked; with none left there is nothing to pay for.
        var slots = Enumerable.Range(0, Artifacts.Slots).Where(slot => IsOpen(artifact, slot)).Except(locked).ToList();
        if (slots.Count == 0)
            Fail(Code.BadRequest);
        // Gold is paid for each rerolled slot and a lock for each locked one: two open slots with
        // one locked cost one share of gold and one lock.
        Pay(ItemKind.Gold, slots.Count * Grade(id).Int("ResetCostGold"));
        Pay(ItemKind.TalentLock, locked.Length);

        var talents = artifact.List("Skill");
        var discarded = artifact.List("Discarded");
        foreach (var slot in slots)
        {
            // The newest goes to the front, so the trimming below drops the oldest.
            discarded.Insert(0, talents[slot].Int());
            talents[slot] = Artifacts.RollTalent(Tables, Chance);
        }
        while (discarded.Count > MostDiscarded)
            discarded.RemoveAt(MostDiscarded);
        UpdateProfile(id, index);
        return [
            talents,
            .. Me.Gold.Now,
            Amount(ItemKind.TalentLock),
        ];
    }

    public object?[] GetReuseSkill(int id, int index) => [FindUsable(id, index).List("Discarded")];

    /// <summary>
    /// Swaps a talent with a discarded one, so neither list changes its length. The numbers are
    /// read out first, because a JsonNode can't belong to two arrays at once.
    /// </summary>
    public object?[] ExchangeSkill(int id, int index, int slot, int discardedIndex)
    {
        var artifact = FindUsable(id, index);
        var talents = artifact.List("Skill");
        var discarded = artifact.List("Discarded");
        if (!IsOpen(artifact, slot) || discardedIndex < 0 || discardedIndex >= discarded.Count)
            Fail(Code.BadRequest);
        Pay(ItemKind.Gem, Grade(id).Int("ExchangeCostGem"));
        (talents[slot], discarded[discardedIndex]) = (discarded[discardedIndex].Int(), talents[slot].Int());
        UpdateProfile(id, index);
        return [
            talents,
            discarded,
            Amount(ItemKind.Gem),
        ];
    }

    Row Kind(int id) => Tables["Artifact"].Find(id)!;
    Row Grade(int id) => Tables["ArtifactGrade"].Find(Kind(id).Int("Grade"))!;
    Row LevelRow(int level) => Tables["ArtifactLevel"].Find(level)!;

    /// <summary>
    /// An EndTime of 0 means that the artifact doesn't end.
    /// </summary>
    bool HasEnded(JsonNode artifact) => artifact["EndTime"].Long() is > 0 and var end && end <= Now;
    bool IsMain(int id, int index) => Me.Profile["Artifact"] is { } main && main["ID"].Int() == id && main["Index"].Int() == index;

    bool IsOpen(JsonObject artifact, int slot) =>
        slot is >= 0 and < Artifacts.Slots && artifact["Level"].Int() >= Tables.Misc($"Artifact.SkillUnlock_{slot}");

    /// <summary>
    /// An ended artifact counts as missing even before Check has removed it.
    /// </summary>
    JsonObject Find(int id, int index) => Owned[id.Key()]?[index.Key()] is JsonObject artifact && !HasEnded(artifact)
        ? artifact
        : throw new Refusal(Code.BadRequest, $"no artifact {id}/{index}");

    /// <summary>
    /// For all uses but being eaten: Intensify looks its food up with Find, since this refuses the
    /// IsMat kinds.
    /// </summary>
    JsonObject FindUsable(int id, int index)
    {
        var artifact = Find(id, index);
        if (Kind(id).Is("IsMat"))
            Fail(Code.BadRequest);
        return artifact;
    }

    void Remove(int id, int index)
    {
        Owned.Object(id.Key()).Remove(index.Key());
        if (IsMain(id, index))
            Me.Profile.Remove("Artifact");
    }

    /// <summary>Other players see the main artifact through the copy in the profile.</summary>
    void UpdateProfile(int id, int index)
    {
        // SetMain makes a fresh copy; changes to an artifact that isn't worn leave the profile
        // alone.
        if (IsMain(id, index))
            SetMain(id, index);
    }
}
