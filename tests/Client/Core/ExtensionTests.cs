/*
 * Checks small helpers on dictionaries, lists, integers, types and scene places, each test
 * standing alone. The hidden members are reached by name through reflection on a private class
 * made for it, and the scale test builds a chain of three nested objects.
 */
using System.Text;
using GameClient;
using Tz4;

namespace Tests;

public class ExtensionTests : GameTest
{
    [Fact]
    public void Dictionaries()
    {
        var lists = new Dictionary<string, List<int>>();
        Assert.Null(lists.Get("a"));
        // Opt stores the list it makes, so the second call finds the same one, whereas Get adds
        // nothing.
        Assert.Same(lists.Opt("a"), lists.Opt("a"));

        var map = new MultiKeyDictionary<int, string, float>();
        Assert.False(map.ContainsKey(1, "a"));
        Assert.Empty(map);
        // Reading map[1] makes the inner dictionary; ContainsKey above leaves the map empty.
        map[1]["a"] = 2;
        Assert.True(map.ContainsKey(1, "a"));
    }

    [Fact]
    public void Shuffling_gives_every_order_equally_often()
    {
        var orders = new Dictionary<string, int>();
        for (var i = 0; i < 6000; i++)
        {
            var list = new List<char>("abc");
            list.Shuffle();
            var order = string.Concat(list);
            orders[order] = orders.Get(order) + 1;
        }

        Assert.Equal(6, orders.Count);
        // Six orders share 6000 shuffles, about 1000 each with a standard deviation near 29, so a
        // fair shuffle very rarely strays by 150.
        Assert.All(orders.Values, count => Assert.InRange(count, 850, 1150));
        Assert.Null(new List<string>().Random());
    }

    /// <summary>
    /// 11, 12, 13 and 111 take "th" despite their last digit, and zero and negative numbers get no
    /// ending.
    /// </summary>
    [Fact]
    public void Ordinals() => Assert.Equal(
        ["-5", "0", "1st", "2nd", "3rd", "4th", "11th", "12th", "13th", "21st", "22nd", "111th"],
        new[] { -5, 0, 1, 2, 3, 4, 11, 12, 13, 21, 22, 111 }.Select(IntegerExtensions.GetOrdinal));

    [Fact]
    public void Hidden_members_by_name()
    {
        var probe = new Secrets();
        probe.SetPrivateField("field", 3);
        probe.SetPrivateProperty("Property", "x");

        // The field holds 3 and the argument is 1; the larger one counts, so "x" is repeated three
        // times.
        Assert.Equal("xxx", probe.CallPrivateMethod<string>("Repeat", 1));
        Assert.Equal(3, probe.GetPrivateField<int>("field"));
        Assert.Throws<MissingFieldException>(() => probe.GetPrivateField<int>("Field"));
        Assert.Contains(typeof(Secrets), typeof(ISecret).FindTypesImplementInterface());
    }

    interface ISecret;

    sealed class Secrets : ISecret
    {
        int field;
        string Property { get; set; } = "";
        string Repeat(int least) => new StringBuilder().Insert(0, Property, Math.Max(field, least)).ToString();
    }

    [Fact]
    public void Scales_above_are_undone()
    {
        var top = new SceneObject("top") { Place = { LocalScale = Vector3.One * 4 } };
        var middle = new SceneObject("middle", top.Place) { Place = { LocalScale = Vector3.One * 2 } };
        var place = new SceneObject("low", middle.Place).Place;

        // The scales above multiply to 4 * 2 = 8, and 1 / 8 = .125 brings the world scale back to
        // one.
        Assert.Equal(Vector3.One * .125f, place.CounteractLocalScale());
        Assert.Equal(Vector3.One, place.WorldScale);
        Assert.Same(place, top.Place.FindInAllChild("low"));
    }
}
