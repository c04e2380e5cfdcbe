using Server.Game;

namespace Server.Modules;

sealed partial class PlayerModule : Module
{
    /// <summary>The first change is free, and so is a first name.</summary>
    public object?[] ChangeName(string name)
    {
        if (Me.Profile["ChangeName"].Is() && Me.Profile["Nickname"].Text() != "")
            Pay(ItemKind.Gem, Tables.Misc("Player.RenameGemCost"));
        World.Rename(Me, name);
        Me.Profile["ChangeName"] = true;
        return [Amount(ItemKind.Gem)];
    }

    public void ChangeAvatar(int icon) => Wear("AvatarID", icon, (int)Tables.Misc("Player.DefaultAvatar"), ItemKind.HeadIcon, ItemKind.SpecialHeadIcon);

    public void ChangeFrame(int icon) => Wear("FrameID", icon, (int)Tables.Misc("Player.DefaultFrame"), ItemKind.HeadFrame);

    /// <param name="title">0 removes the title.</param>
    public void ChangeTitle(int title)
    {
        Wear("TitleID", title, 0, ItemKind.Title, ItemKind.RobbedTitle);
        Me.CheckBuffs();
    }

    /// <summary>Avatars, frames and titles are items; their pictures have the same numbers.</summary>
    void Wear(string place, int item, int always, params ItemKind[] kinds)
    {
        if (item != always && Amount(item) == 0)
            Fail(Code.NotEnough);
        if (item != always && !kinds.Contains((ItemKind)Tables["Item"].Find(item)!.Int("ItemType")))
            Fail(Code.BadRequest);
        Me.Profile[place] = item;
    }

    /// <summary>Nothing to do: the level is recomputed from the experience before each request.</summary>
    public void SyncPlayerLevel() { }

    public void UserLevelFull() { }

    public void SyncBattlePower(long power) => Me.Profile["BattlePower"] = power;

    /// <summary>Others read them, so what nobody knows is left out.</summary>
    public void SyncComboSkill(int[] skills) =>
        Me.ComboSkills = new JsonArray([.. skills.Distinct().Where(skill => Tables["ComboSkill"].Find(skill) is not null).Select(skill => (JsonNode)skill)]);

    /// <summary>
    /// Gives the rewards of all levels since the last claim. Returns [whether there are any, previous level, rewards, changes].
    /// </summary>
    public object?[] GetLevelUpReward()
    {
        var before = Math.Max(1, Me.RewardedLevel);
        if (Me.Level <= before)
            return [false];
        Me.RewardedLevel = Me.Level;
        var rewards = Enumerable.Range(before + 1, Me.Level - before).SelectMany(level => Tables["Player"].Find(level)!.Pairs())
            .GroupBy(pair => pair.Item, (item, pairs) => new Pair(item, pairs.Sum(pair => pair.Amount))).ToList();
        return [true, before, Give(rewards), Changes()];
    }

    public object?[] GetPlayerTeam(string player) => [People.TeamAgainst(Me, player)];

    public object?[] GetLeaderBoard() => [null, People.Board("Exp", player => player.Exp.Value, level => Tables["Player"].Find(level)!.Long("Exp") - 1)];

    public object?[] GetBattlePowerBoard(long power)
    {
        SyncBattlePower(power);
        return [null, People.Board("BattlePower", player => player.Profile["BattlePower"].Long(), People.TotalPower)];
    }

    /// <summary>Cards end by their deadline and pay through daily tasks, so there is nothing to do.</summary>
    public void CheckMonthCard() { }
}
