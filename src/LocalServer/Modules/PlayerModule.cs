using Server.Game;

namespace Server.Modules;

sealed class PlayerModule : Module
{
    const int LongestName = 8;

    /// <summary>The first change is free, and so is a first name.</summary>
    public object?[] ChangeName(string name)
    {
        if (Me.Profile["ChangeName"].Is() && Me.Profile["Nickname"].Text() != "")
            Pay(ItemKind.Gem, Tables.Misc("Player.RenameGemCost"));
        Rename(name);
        Me.Profile["ChangeName"] = true;
        return [Amount(ItemKind.Gem)];
    }

    public void ChangeAvatar(int icon) => Me.Profile["AvatarID"] = icon;

    public void ChangeFrame(int icon) => Me.Profile["FrameID"] = icon;

    /// <param name="item">0 takes the title off.</param>
    public void ChangeTitle(int item)
    {
        if (item != 0 && Amount(item) == 0)
            Fail(Code.NotEnough);
        Me.Profile["TitleID"] = item;
    }

    /// <summary>The level follows from the experience before each request.</summary>
    public void SyncPlayerLevel() { }

    public void UserLevelFull() { }

    public void SyncBattlePower(long power) => Me.Profile["BattlePower"] = power;

    public void SyncComboSkill(int[] skills) => Me.Notes["ComboSkill"] = new JsonArray([.. skills.Select(skill => (JsonNode)skill)]);

    /// <summary>[is there any, the level before, what to show, changes]: the rewards of all levels since the last time.</summary>
    public object?[] GetLevelUpReward()
    {
        var before = Math.Max(1, Me.Notes["RewardedLevel"].Int());
        if (Me.Level <= before)
            return [false];
        Me.Notes["RewardedLevel"] = Me.Level;
        var rewards = Enumerable.Range(before, Me.Level - before).SelectMany(level => Tables["Player"].Find(level)!.Pairs())
            .GroupBy(pair => pair.Item, (item, pairs) => new Pair(item, pairs.Sum(pair => pair.Amount))).ToList();
        return [true, before, Give(rewards), Changes()];
    }

    void Rename(string name)
    {
        name = name.Trim();
        if (name.Length is 0 or > LongestName)
            Fail(Code.BadName);
        var names = World.Shared(Me.ID, "Names");
        if (names[name] is { } owner && owner.Text() != Me.ID)
            Fail(Code.NameTaken);
        names.Remove(Me.Profile["Nickname"].Text());
        names[name] = Me.ID;
        Me.Profile["Nickname"] = name;
    }
}
