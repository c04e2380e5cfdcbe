/*
 * Checks the server's rules for the bag: what it refuses, what boxes contain, and what happens to
 * items that find no room. Requests go out by name through Request(), past the client's own
 * checks, so that the server has to judge them itself. Items without room wait in an overflow,
 * from which the client fetches them once rooms are free or bought. Some tests go through the
 * client's own calls and dialogs instead.
 */
using GameClient;
using GameUI;
using Server.Game;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class BagServerTests : SignedInTest
{
    /// <summary>
    /// The arguments break a rule in different ways, such as selling none of an item, adding -3
    /// rooms, or adding 141 where 140 is the most.
    /// </summary>
    [Theory]
    [InlineData("Bag.SellItem", "[30200,0,null]")]
    [InlineData("Bag.SellItem", "[10200,1,null]")]
    [InlineData("Bag.UseStaPotion", "[30403]")]
    [InlineData("Bag.UseRewardBox", "[33400,1]")]
    [InlineData("Bag.UseEquipBox", "[33400,99]")]
    [InlineData("Bag.ExtendBags", "[[[1,-3]],10200]")]
    [InlineData("Bag.ExtendBags", "[[[1,141]],10200]")]
    [InlineData("Bag.GetCacheItem", "[[[30401,6]]]")]
    [InlineData("Altar.FreeCall", "[1]")]
    [InlineData("Altar.FreeCall", "[3]")]
    [InlineData("Altar.Call_100", "[2]")]
    public void The_server_refuses_what_the_rules_do_not_allow(string name, string arguments)
    {
        bool? succeeded = null;
        Request(name, arguments, null, success => succeeded = success);
        Assert.False(succeeded);
    }

    /// <summary>
    /// Pieces come in level steps of ten, 1, 11 and so on to 91, and the highest step the heroes
    /// can wear is taken: 18 gives 11, 10 gives 1 and 100 gives 91.
    /// </summary>
    [Theory]
    [InlineData("Bag.UseEquipBox", 33401, 18, 11)]
    [InlineData("Bag.UseDefinedEquipBox", 33700, 10, 1)]
    [InlineData("Bag.UseEquipBox", 33402, 100, 91)]
    public void A_box_of_equipment_holds_what_the_team_can_wear(string name, int box, int heroLevel, int pieceLevel)
    {
        OnServer(player =>
        {
            player.State.Object("Bag").Object($"{box}")["Amount"] = 1;
            // Empty places of the team are null and have no hero to change.
            foreach (var hero in player.Team.Where(hero => hero is not null))
                player.Hero(hero.Int())["Level"] = heroLevel;
        });
        List<int> levels = [];
        Request(name, $"[{box},1]", reply => levels = reply[0].AsArray().ToList(piece => new EquipInfo(piece.AsArray()).HeroLevel), null);
        // The list stays empty when the request fails, and a check of every piece would then have
        // nothing to object to.
        Assert.NotEmpty(levels);
        Assert.All(levels, level => Assert.Equal(pieceLevel, level));
    }

    [Fact]
    public void What_waits_takes_free_rooms_of_a_bag_that_cannot_grow()
    {
        const int filler = 30801;
        // The bag is at its largest, so the waiting item can only use the room that the sale below
        // sets free.
        OnServer(player => player.State.Object("BagRoom").Object("1")["ExtendRoom"] = 140);
        LetWait([60900, 5]);
        Client.Item[filler]!.MyInfo!.Sell(Client.Item[filler]!.MaxAmount, null);
        Serve();
        List<RewardItemInfo>? received = null;
        var gems = Client.Me.Gem.Amount;
        // The free room covers the extension that is asked for, so the price is 0 and the gems
        // stay as they are.
        var price = Client.Bag.CalculateExtend([new(1, 1)], true);
        Client.Bag.ExtendBagsAndGetCache([new(1, 1)], Client.Me.Gem.Data.ID, [Client.Bag.GetCache()[0]], (_, items) => received = items);
        Serve();
        Assert.Single(received!);
        Assert.Equal((0L, gems), (price, Client.Me.Gem.Amount));
    }

    [Fact]
    public void The_bag_takes_in_what_has_room_by_now_before_it_asks_about_the_rest()
    {
        const int filler = 30801;
        LetWait([60900, 5], [60901, 1]);
        // Frees room for the first waiting item only.
        Client.Item[filler]!.MyInfo!.Sell(Client.Item[filler]!.MaxAmount, null);
        Serve();
        PackageBoard.Show();
        // Opening the bag fetches the item that fits without asking. The question about the other
        // one follows after the dialog with the reward is closed.
        Assert.Equal(["Bag.GetCacheItem [[[60900,5]]]"], Serve());
        Assert.Equal(60900, Assert.Single(GetItemDialog.listReward).Data.ID);
        UI.Dialog.CloseUI();
        Seconds(1);
        Assert.Equal((UIType.Dialog_GetCacheItem, 60901), (UI.Dialog.CurrentDialog, Assert.Single(Client.Bag.GetCache()).Data.ID));
    }

    [Theory]
    [InlineData("Bag.UseStaPotion", "[30500]")]
    [InlineData("Stamina.BuyStamina", "[]")]
    public void Stamina_is_not_added_once_it_has_reached_its_limit(string name, string arguments)
    {
        OnServer(player =>
        {
            player.State.Object("Bag").Object("30500")["Amount"] = 2;
            player.State.Object("Bag").Object("10200")["Amount"] = 1000;
            // Brings stamina to exactly 990, still below the limit. The first request is taken and
            // carries it to the limit or past it, so the second is refused although there is a
            // potion left.
            player.Stamina.Add(990 - player.Stamina.Value);
        });
        List<bool> results = [];
        Request(name, arguments, null, results.Add);
        Request(name, arguments, null, results.Add);
        Assert.Equal([true, false], results);
    }

    [Fact]
    public void What_does_not_fit_into_a_full_bag_waits_in_the_overflow()
    {
        const int pillBox = 31302;
        OnServer(player =>
        {
            // Without these entries the pills have no stack to join and need new rooms. The
            // negative extension leaves none, and removing the old overflow makes sure that only
            // this box's contents are found in it.
            foreach (var pill in Enumerable.Range(30400, 4))
                player.State.Object("Bag").Remove(pill.Key());
            player.State.Object("BagRoom").Object("1")["ExtendRoom"] = -50;
            player.State.Remove("CacheData");
        });
        JArray reply = [];
        Request("Bag.UseRewardBox", $"[{pillBox},2]", answer => reply = answer, null);

        Assert.NotEqual(0, reply[0].AsArray().Count);
        // The first part of the reply is what the box gave and the third is what went to the
        // overflow; equal texts mean that nothing reached the bag.
        Assert.Equal(reply[0].ToString(), reply[2].ToString());
        SignIn();
        Assert.Equal(reply[0].ToString(), JArray.From(Client.Bag.GetCache(), item => item.ToArray()).ToString());
        Assert.Empty(Client.Bag.GetItems(ItemType.ExpPotion));
    }

    [Fact]
    public void A_box_of_spirit_stones_holds_those_that_the_team_needs()
    {
        OnServer(player =>
        {
            // All heroes are set to the same rating, so their needs agree and only two kinds of
            // stone can be expected. They are sorted because the order in the reply does not
            // matter.
            foreach (var (_, hero) in player.State.Object("Hero"))
                hero!["Rating"] = 0;
        });
        JArray found = [];
        Request("Bag.UseRewardBox", "[31304,1]", answer => found = answer[0].AsArray(), null);
        Assert.Equal([50101, 50102], found.Select(stone => stone[0].AsInt()).Order());
    }

    [Fact]
    public void A_potion_lends_its_buff_and_another_one_prolongs_it()
    {
        var potion = Client.Item[33001]!;
        var running = Client.Me.TimeBuff!.Count;
        potion.SetAmount(2, null);
        foreach (var end in (int[])[5000, 9000])
        {
            potion.MyInfo!.Use(1, [], null);
            // Answer() supplies a prepared reply in place of the server's and gives back the
            // request. The second potion moves the end from 5000 to 9000 but adds no second buff,
            // so the count stays one above the start.
            Assert.Equal("Bag.UseAgentia [33001,1,0]", Answer($"[0,[{end}]]"));
            Assert.Equal((running + 1, end), (Client.Me.TimeBuff.Count, Client.Me.TimeBuff[^1].EndTime));
        }
        Assert.Equal(0, potion.NowAmount);
    }

    /// <summary>
    /// Steps of five start at the lowest level, and the highest is added at the end unless a step
    /// has met it: 1 to 11 gives 11 once. With equal bounds there is nothing to choose, and the
    /// list is empty.
    /// </summary>
    [Theory]
    [InlineData(1, 20, new[] { 1, 6, 11, 16, 20 })]
    [InlineData(1, 11, new[] { 1, 6, 11 })]
    [InlineData(5, 5, new int[0])]
    public void The_filter_offers_levels_in_steps_and_the_highest_last(int lowest, int highest, int[] levels) =>
        Assert.Equal(levels, PackageBoard.LevelLadder(lowest, highest));

    /// <summary>
    /// Splits a name such as "Bag.SellItem" into its two halves and reads the arguments as JSON.
    /// Serve() runs inside, so the callbacks have been called when this returns.
    /// </summary>
    void Request(string name, string arguments, Action<JArray>? onSuccess, Action<bool>? onDone)
    {
        Client.DataPack.Request(name.Split('.')[0], name.Split('.')[1], JArray.Parse(arguments), onSuccess, onDone);
        Serve();
    }
}
