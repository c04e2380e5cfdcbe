/*
 * Runs a tower that a player climbs one stage at a time, with its state under the player's
 * "Conquest" notes: stages with their defenders, hero wounds and the running fight. Start names
 * the fight, Win or Fail ends it through End, and GetReward takes the chest, which is what moves
 * Current to the next stage. Wounds carry over between stages until ResetConquest clears
 * everything.
 */
using Server.Game;

namespace Server.Modules;

/// <summary>The tower's defenders rise from well below the player's level to about that level.</summary>
sealed class ConquestModule : Module
{
    const double FirstStrength = .5;
    const double LastStrength = 1;
    /// <summary>
    /// Win moves a stage from 0 to 1 and GetReward from 1 to 2; a lost fight leaves it at 0.
    /// </summary>
    const int UnPass = 0, Passed = 1, Rewarded = 2;

    JsonObject Tower => Me.Notes.Object("Conquest");

    /// <summary>The lost share of life by hero id.</summary>
    JsonObject Wounds => Tower.Object("Wounds");

    int Count => Tables["Conquest"].Count;

    /// <summary>The first stage whose chest is not taken, or the last.</summary>
    int Current => Enumerable.Range(1, Count).FirstOrDefault(stage => StateOf(stage) != Rewarded, Count);

    protected internal override void OnGrown()
    {
        for (var stage = 1; stage < 5; stage++)
            Stage(stage)["State"] = Rewarded;
        Wounds["8036001"] = .45;
        Wounds["8001001"] = .2;
    }

    protected internal override void OnHeroGone(int hero) => Wounds.Remove(hero.Key());

    JsonObject Stage(int stage) => Tower.Object("Stages").Object(stage.Key());

    /// <summary>
    /// Reads without creating entries, so Current can probe the stages without filling the notes.
    /// </summary>
    int StateOf(int stage) => Tower["Stages"]?[stage.Key()]?["State"].Int() ?? UnPass;

    /// <summary>Chooses the defender when the stage is first seen.</summary>
    object Told(int number)
    {
        var stage = Stage(number);
        if (People.Profile(stage["Enemy"].Text()) is null)
        {
            // Strength rises evenly: with 11 stages, stage 6 gives .5 + .5 * 5 / 10 = .75, so a
            // player of level 40 meets rivals near level 30. Max avoids a division by zero when
            // there is only one stage.
            var strength = FirstStrength + (LastStrength - FirstStrength) * (number - 1) / Math.Max(1, Count - 1);
            var others = Tower.Object("Stages").Select(other => other.Value!["Enemy"].Text()).ToList();
            var near = RivalsNear((int)(Me.Level * strength)).Take(2).ToList();
            // Prefers a rival who holds no other stage; if both do, the nearest one repeats. The
            // list must not be empty, as near[0] is read in either case.
            stage["Enemy"] = near.Except(others).FirstOrDefault(near[0]);
        }
        var enemy = Rival(stage["Enemy"].Text(), ArenaModule.TeamNote);
        var isBeaten = StateOf(number) != UnPass;
        enemy["Damage"] = new JsonArray([.. enemy.List("Team").Select((_, slot) => (JsonNode)(isBeaten ? 1 : stage["Damage"].At(slot).Number()))]);
        return new { ID = number, State = StateOf(number), EnemyInfo = enemy };
    }

    public object?[] GetState()
    {
        RequireFunction("Conquest");
        return [Wounds.Select(wound => new object[] { int.Parse(wound.Key), wound.Value.Number() }).ToList(), Told(Current)];
    }

    public object?[] GetNextConquest(int stage) => Reached(stage + 1);

    public object?[] GetPrevConquest(int stage) => Reached(stage - 1);

    object?[] Reached(int stage)
    {
        if (stage < 1 || stage > Current)
            Fail(ConquestCode.WrongStage);
        return [Told(stage)];
    }

    public object?[] ResetConquest()
    {
        RequireFunction("Conquest");
        var resets = Me.Today.Count("ConquestTimes");
        // The count already includes this reset: with a limit of 1 the first passes and the second
        // is refused.
        if (resets > Me.Vip.Int("LimitResetConquest"))
            Fail(Code.NoTimesLeft);
        // A chest won but not taken must be sent before Clear, which erases the state that proves
        // the win.
        if (StateOf(Current) == Passed)
            SendLetter(Me, "登仙台没开的宝箱", "登仙台", "你从头再来时，这只赢来的宝箱还没有打开，里面的东西都在这里。", RewardsOf(Current));
        Tower.Clear();
        return [resets, Told(1)];
    }

    public void Start(int stage, int?[] team)
    {
        RequireFunction("Conquest");
        // A passed stage stays current until its chest is taken, so the state is checked as well.
        if (stage != Current || StateOf(stage) != UnPass)
            Fail(ConquestCode.WrongStage);
        var heroes = team.OfType<int>().ToList();
        // Empty slots are dropped above, and TrueForAll accepts an empty list, hence the separate
        // count.
        if (heroes.Count == 0 || !heroes.TrueForAll(IsFit))
            Fail(ConquestCode.UnfitHero);
        Tower["Fighting"] = stage.Key();
    }

    bool IsFit(int hero) => Me.Hero(hero)["Level"].Int() >= Tables.Misc("Conquest.HeroRequireLevel") && Wounds[hero.Key()].Number() < 1;

    public void Win(int stage, JsonArray wounds)
    {
        End(stage, wounds);
        Stage(stage)["State"] = Passed;
    }

    public void Fail(int stage, JsonArray wounds, double[] enemyWounds)
    {
        End(stage, wounds);
        // The state stays UnPass, so the next attempt meets the defenders with this damage.
        Stage(stage)["Damage"] = new JsonArray([.. enemyWounds.Select(share => (JsonNode)Math.Clamp(share, 0, 1))]);
    }

    /// <param name="wounds">[hero id, lost share of life] for each slot, or null.</param>
    void End(int stage, JsonArray wounds)
    {
        EndFight(Tower, stage.Key());
        // Each share replaces the old one instead of adding to it; a hero at 1 is no longer fit.
        foreach (var wound in wounds.OfType<JsonArray>())
            Wounds[Me.Hero(wound.At(0).Long())["ID"].Int().Key()] = Math.Clamp(wound.At(1).Number(), 0, 1);
    }

    public object?[] GetReward(int stage)
    {
        if (StateOf(stage) != Passed)
            Fail(StateOf(stage) == Rewarded ? Code.AlreadyTaken : ConquestCode.NotPassed);
        Stage(stage)["State"] = Rewarded;
        return [Give(RewardsOf(stage)), Changes()];
    }

    Pair[] RewardsOf(int stage)
    {
        var row = Tables["Conquest"].Find(stage)!;
        return [new(Tables.ItemOf(ItemKind.Gold), row.Long("Gold")), new(Tables.ItemOf(ItemKind.ConquestCoin), row.Long("ConquestCoin"))];
    }
}
