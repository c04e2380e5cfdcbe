/*
 * Checks where texts stand in a fight: numbers, status words and the names of great skills must
 * keep off eyes, heads, life bars and each other. Fighters are placed with Champion, and frames
 * run before SeenFighter or the hud is asked where they appear on the screen. Some tests then ask
 * HUDSpace for room directly, and others let the hud show a number and follow it. Room taken in
 * HUDSpace is shared, so tests that reserve it by hand give it back at the end.
 */
using Game;

namespace Tests.Battle;

public class FightTextTests : BattleTest
{
    [Fact]
    public void A_number_does_not_lie_on_the_eyes_of_a_giant()
    {
        Watch(34);
        CharacterHealth giant = Champion(CharacterUnion.Union_4, default);
        // Scaled before the frame runs, so that the features are measured at the new size.
        giant.characterRenderer.BodyScale!.LocalScale *= 2.5f;
        Frames();
        var text = new SceneObject("text").Add<HUDText>();
        // Common gives the shared area, so 0 means that the number touches none of the features.
        // If Reserve found no room, the null would fail here.
        Assert.Equal(0, HUDSpace.OnLayer(giant.hud!.FeaturesIn(Camera.Main!)).Common(HUDSpace.Reserve(text, giant.hud, new(80, 40), 50)!.Value));
        HUDSpace.Release(text);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void What_a_giant_loses_stands_on_his_upper_half_although_somebody_leaps_at_his_head(int side)
    {
        Watch(34);
        // The striker is raised by 1 and stands .6 to one side, so that he crowds the giant's head
        // from the left or the right.
        CharacterHealth giant = Champion(CharacterUnion.Union_4, default), striker = Champion(CharacterUnion.Union_2, new(.6f * side, 1, -1));
        giant.characterRenderer.BodyScale!.LocalScale *= 2.5f;
        Frames();
        var (text, seen) = (new SceneObject("text").Add<HUDText>(), SeenFighter.Of(giant.c, Camera.Main!)!.Value);
        var room = HUDSpace.Reserve(text, giant.hud!, new(300, 80), 50)!.Value;
        // Only the centre has to lie on the giant, since a text 300 wide may reach beyond him. The
        // message gives the rectangles needed to understand a failure.
        Assert.True(seen.Wears(room.Center), $"{room} {seen.Whole} {SeenFighter.Of(striker.c, Camera.Main!)!.Value.Head}");
        HUDSpace.Release(text);
    }

    [Fact]
    public void A_number_lies_beside_the_whole_headdress_of_a_neighbour()
    {
        Watch(34);
        CharacterHealth struck = Champion(CharacterUnion.Union_4, default), neighbour = Champion(CharacterUnion.Union_4, new(1.3f, 0), 1);
        // The detail is set to 1 to match the mesh read below, so that the vertices checked are
        // those of the figure on show.
        var figure = (Figure)neighbour.characterRenderer.MainRenderer!;
        (figure.Look, figure.Detail) = (Engine.Look.Find("fenghou"), 1);
        var mesh = figure.Look!.Mesh(1);
        Frames();
        var (camera, head) = (Camera.Main!, Skeleton.Figure.Find("head"));
        var seen = SeenFighter.Of(neighbour.c, camera)!.Value.Head;
        // First proves that the measured head rectangle holds the whole headdress. Only vertices
        // that hang on the head node alone are taken, because the sum below uses no other node.
        foreach (ref readonly var vertex in mesh.Vertices)
            if ((int)vertex.FirstNode == head && vertex.Weight == 0)
            {
                // Play allowed on each side of the rectangle, so it is 12 wider and 12 higher.
                const float near = 6;
                var (position, rotation) = figure.NodeAt(head);
                // The vertex is taken relative to the head's rest, turned with the node, moved to
                // it and scaled by the figure's height. A vertex lying on the rest itself would
                // land exactly on the node.
                var at = camera.WorldToViewport(figure.Place.ToWorld(position + rotation * (vertex.Position - Skeleton.Figure.Rests[head]) * figure.Look.Height));
                Assert.True(new Rect(seen.X - near, seen.Y - near, seen.Width + 2 * near, seen.Height + 2 * near).Contains(HUDSpace.OnLayer(new(at.X, at.Y, 0, 0)).Center));
            }

        var text = new SceneObject("text").Add<HUDText>();
        var room = HUDSpace.Reserve(text, struck.hud!, new(80, 40), 50)!.Value;
        // As the rectangle is known to hold the headdress, keeping off it means keeping off all of
        // that.
        Assert.Equal(0, room.Common(seen));
        HUDSpace.Release(text);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void The_name_of_a_great_skill_stands_in_the_sky_on_its_casters_side_and_texts_keep_off_it(int side)
    {
        Watch(34);
        var name = new SceneObject("name");
        var room = HUDSpace.LayName(name, new(800, 190), side);
        // Layer coordinates have their zero in the middle of the screen, so .5 is taken from
        // Ceiling and the upper edge is at half the height. Multiplying by side makes one check
        // serve left and right.
        Assert.True(room.Y > App.Height * (HUDSpace.Ceiling - .5f) && room.Top < App.Height / 2f && room.Center.X * side > 0);
        Assert.True(HUDSpace.HidesThing(room));
        // The name is kept in static state and would hold its place against later texts if it were
        // not taken away.
        HUDSpace.TakeAway(name);
        Assert.Null(HUDSpace.GreatName);
    }

    [Fact]
    public void In_a_crowd_each_number_stands_at_whom_it_belongs_to_and_on_no_other()
    {
        Watch(34);
        Vector3[] places = [new(0, 0, 1.4f), new(.9f, 0, .7f), new(-1, 0, .6f), default, new(1, 0, -.8f)];
        var crowd = places.Select((place, number) => Champion(number % 2 == 0 ? CharacterUnion.Union_2 : CharacterUnion.Union_4, place, number)).ToList();
        Frames();
        var texts = crowd.ConvertAll(static _ => new SceneObject("text").Add<HUDText>());
        List<Rect> rooms = [];
        // Rooms are reserved one after another, so each has to avoid those given out before it.
        for (var i = 0; i < crowd.Count; i++)
        {
            var room = HUDSpace.Reserve(texts[i], crowd[i].hud!, new(120, 44), 50)!.Value;
            var own = SeenFighter.Of(crowd[i].c, Camera.Main!)!.Value.Head;
            // Sideways, text and head may be at most 15 apart: with a head 60 wide and a text of
            // 120, the centres may differ by 90 + 15 = 105. The text's lower edge must be less
            // than 120 above the top of the head.
            Assert.True(MathF.Abs(own.Center.X - room.Center.X) <= (own.Width + room.Width) / 2 + 15 && room.Y < own.Top + 120);
            Assert.DoesNotContain(rooms, room.Overlaps);
            rooms.Add(room);
        }
        texts.ForEach(HUDSpace.Release);
    }

    [Fact]
    public void A_number_stands_clear_of_the_face_and_the_life_bar_of_the_struck_and_goes_with_him()
    {
        Watch(34);
        GameUI.UI.HUD.Object.Active = true;
        CharacterHealth struck = Champion(CharacterUnion.Union_4, default), other = Champion(CharacterUnion.Union_2, new(-3, 0), 1);
        foreach (var fighter in new[] { struck, other })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        var bar = struck.hud!.InitProgress(struck.characterState.heroInfo!, GameObjectManager.Ins.simpleRedProgHUDPrefab!, false);
        Seconds(.5f);
        TellOfLoss(struck);
        var number = GameUI.UI.HUD.Object.GetBelow<HUDText>()!;
        // The second place checks that the number goes along when the fighter moves by 1.5.
        foreach (var place in new[] { 0, 1.5f })
        {
            struck.transform.Position = new(place, 0);
            Seconds(.25f);
            var seen = SeenFighter.Of(struck.c, Camera.Main!)!.Value;
            Assert.False(number.Room.Overlaps(seen.Eyes));
            Assert.False(number.Room.Overlaps(bar.Room!.Value));
            Assert.InRange((number.Room.Center - seen.Head.Center).Length, 0, seen.Head.Height + number.Room.Width);
        }
        // Together with the two quarters of a second above, 1.1 s have passed since the loss, and
        // the number must be gone.
        Seconds(.6f);
        Assert.Null(GameUI.UI.HUD.Object.GetBelow<HUDText>());
    }

    [Fact]
    public void A_number_makes_way_for_a_face_that_comes_by()
    {
        Watch(34);
        GameUI.UI.HUD.Object.Active = true;
        CharacterHealth struck = Champion(CharacterUnion.Union_4, default), other = Champion(CharacterUnion.Union_2, new(-2, 0, 1), 1);
        foreach (var fighter in new[] { struck, other })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(.5f);
        TellOfLoss(struck);
        var number = GameUI.UI.HUD.Object.GetBelow<HUDText>()!;
        // The other walks from x -2 to 2 past the struck man at 0, in steps of .2 with frames
        // between them. The number has to give way at each step, to his face as well as to that of
        // its owner.
        for (var x = -2f; x < 2; x += .2f)
        {
            other.transform.Position = new(x, 0, 1);
            Frames();
            foreach (var seen in SeenFighter.All)
                Assert.False(seen.Eyes.Overlaps(number.Room), $"{x}");
        }
    }

    /// <summary>He may still stand until one sees him fall.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_a_blow_brings_is_said_only_of_the_living(bool isAlive)
    {
        Watch(34);
        GameUI.UI.HUD.Object.Active = true;
        CharacterHealth struck = Champion(CharacterUnion.Union_4, default);
        Frames();
        // He dies before the word is spawned, so SpawnDeBuff itself has to notice that he is no
        // longer alive.
        if (!isAlive)
            struck.Suicide();
        HUDText.SpawnDeBuff(struck, "晕眩");
        Assert.Equal(isAlive, HUDSpace.Says("晕眩"));
    }

    /// <summary>
    /// Tells the hud of a loss of 50 without striking a blow, so the test needs no attacker.
    /// </summary>
    static void TellOfLoss(CharacterHealth struck) => struck.hud!.Tell(new(50, .5f));
}
