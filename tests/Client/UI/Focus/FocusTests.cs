/*
 * Works the interface with keys and checks which control FocusManager gives the focus to. One
 * group of tests builds screens with AddButtons or opens real dialogs, lets frames pass so that
 * the manager notices them, strikes keys and reads Current. Another group places single controls
 * with At and asks a FocusItem directly for its neighbour in one direction among a given list. The
 * numbers of frames between steps matter: an OK press soon after the focus has moved is not taken
 * as a click, so a test waits where the press should count and hurries where it should not.
 */
using GameUI;
using ZorvPlugin.Focus;
using ZorvPlugin.UI;

namespace Tests.Focus;

/// <summary>The television layout, worked with keys alone.</summary>
public class FocusTests : ClientTest
{
    // This initialiser runs before the base class creates the interface.
    readonly bool television = App.Television = true;
    readonly FocusManager manager;

    /// <summary>
    /// Some frames pass before the manager is fetched, so that the interface made by the base class
    /// has had time to set itself up.
    /// </summary>
    public FocusTests()
    {
        Frames(3);
        manager = FocusManager.Ins;
    }

    /// <summary>
    /// Press and release are each followed by a step of time, so that both are noticed. This
    /// matters for arrows, which move the focus on release, and for OK, which may repeat while it
    /// is held.
    /// </summary>
    static void Strike(Key key)
    {
        Input.Feed(key, true);
        Frames();
        Input.Feed(key, false);
        Frames();
    }

    /// <summary>
    /// Controls made by AddButtons have no Button and so go by their object's name, which equals
    /// the label. A real button goes by its text, and no focus at all gives an empty string.
    /// </summary>
    string Current => manager.CurrentFocusItem ? manager.CurrentFocusItem.Object.Get<Button>() is { } button ? button.Text : manager.CurrentFocusItem.Object.Name : "";

    /// <summary>A focus item so many steps of 100 pixels to the right and up.</summary>
    FocusItem At(Place parent, float x, float y, string name) => At<FocusItem>(parent, x, y, name);

    T At<T>(Place parent, float x, float y, string name) where T : FocusItem
    {
        var o = SceneObject.NewRect(name, parent);
        // This sets the world position, so places given for different parents can be compared
        // directly. It has to follow the choice of the parent.
        o.Place.Position = new Vector3(x, y) * 10;
        o.Rect!.Size = new(10, 10);
        return o.Add<T>();
    }

    /// <summary>A screen with a row of buttons. Each word is a label; "+" before it makes the button golden, and "$" says that it costs.</summary>
    void AddButtons(string labels, Place? parent = null)
    {
        var root = SceneObject.NewRect("root", parent ? parent : UI.Dialog.GetLayer(0)).Place;
        root.Object.Add<FocusRoot>();
        // The controls stand in one row, three steps apart, so Left and Right walk through the
        // labels in the order given.
        foreach (var (i, label) in labels.Split(' ').Index())
        {
            var item = At(root, 3 * i, 0, label.TrimStart('+', '$'));
            item.Object.Tag = label.Contains('$') ? "paid" : "";
            // Only the first character is looked at for gold, so a golden button that costs has to
            // be written "+$", not "$+".
            item.Object.Add<Image>().Sprite = Sprite.Find(label[0] == '+' ? "button-gold" : "button-paper");
            SceneObject.NewRect("label", item.Place).Add<Text>().Value = item.Object.Name;
        }
    }

    [Fact]
    public void Keys_lead_through_a_page_and_type_into_its_fields()
    {
        LoginUI.Show("", "");
        Frames(10);
        Assert.Equal("登录", Current);
        Strike(Key.Down);
        Strike(Key.Right);
        Assert.Equal("游客登录", Current);
        Strike(Key.Up);
        Strike(Key.Up);
        Strike(Key.Up);
        var page = UI.Load.GetBaseUI<LoginUI>(UIType.Load_Login)!;
        Assert.Equal(page.inputPassword.Object, manager.CurrentFocusItem!.Object);
        Strike(Key.Up);
        Assert.Equal(page.inputAccount.Object, manager.CurrentFocusItem!.Object);

        // The focus has only just moved here; without this wait Return would come too soon to open
        // the field.
        Frames(30);
        Strike(Key.Return);
        Assert.True(page.inputAccount.Editing);
        Input.Feed("云中客");
        // While a field is being edited, Left belongs to the text and must not move the focus.
        Strike(Key.Left);
        Frames(30);
        // Return ends the editing and hands the focus on to the next field, but does not start to
        // edit that one.
        Strike(Key.Return);
        Frames(5);
        Assert.Equal(("云中客", false), (page.inputAccount.Value, page.inputAccount.Editing));
        Assert.Equal(page.inputPassword.Object, manager.CurrentFocusItem!.Object);

        // The first letter begins to type as well, and Up and Down lead out of the field.
        Input.Feed("secret");
        Frames();
        Assert.Equal(("secret", true), (page.inputPassword.Value, page.inputPassword.Editing));
        Strike(Key.Up);
        Assert.False(page.inputPassword.Editing);
        Assert.Equal(page.inputAccount.Object, manager.CurrentFocusItem!.Object);

        // Tab takes the focus along.
        Input.Feed("1");
        Frames();
        // Unlike Return, Tab goes on editing in the field it leads to.
        Strike(Key.Tab);
        Assert.True(page.inputPassword.Editing);
        Assert.Equal(page.inputPassword.Object, manager.CurrentFocusItem!.Object);
    }

    [Fact]
    public void Arrows_pressed_while_a_page_opens_lead_on_from_where_it_starts()
    {
        AddButtons("领取 查看 +挑战");
        // Nothing has the focus yet, and the screen would start on the golden 挑战. Both presses are
        // kept and applied from there: 挑战, 查看, 领取.
        Strike(Key.Left);
        Strike(Key.Left);
        Frames(20);
        Assert.Equal("领取", Current);
    }

    [Fact]
    public void A_notice_takes_the_focus_and_gives_it_back()
    {
        LoginUI.Show("", "");
        Frames(10);
        Strike(Key.Down);
        var before = Current;
        var answers = "";
        // IsFocusNo puts the focus on the refusal at first, which stands to the left of 是.
        NoticeTip.Show(new("?", 2, "是", "否", () => answers += "是", () => answers += "否") { IsFocusNo = true });
        Seconds(.5f);
        Assert.Equal("否", Current);
        Strike(Key.Right);
        Assert.Equal("是", Current);
        Strike(Key.Down);
        Assert.Equal("是", Current);
        Strike(Key.Escape);
        Frames(10);
        // Escape gives the answer 否 without moving there first, and the login page gets its focus
        // back where it was.
        Assert.Equal(("否", before), (answers, Current));

        // The waiting notice covers the login page, so Return must not reach the button below,
        // which still shows as the page stays open.
        WaitingTip.Show("…");
        Frames(40);
        Strike(Key.Return);
        Assert.True(UI.Load.GetBaseUI<LoginUI>(UIType.Load_Login)!.Object.Active);
    }

    [Fact]
    public void A_screen_that_comes_back_prefers_the_control_last_used_to_its_gold_button()
    {
        LoginUI.Show("", "");
        Frames(10);
        var page = UI.Load.GetBaseUI<LoginUI>(UIType.Load_Login)!.Object;
        Strike(Key.Down);
        Strike(Key.Right);
        // The page is hidden, not destroyed, so its controls are the same ones when it returns.
        // Its usual start would be 登录.
        page.Active = false;
        Frames(10);
        page.Active = true;
        Frames(10);
        Assert.Equal("游客登录", Current);
    }

    [Fact]
    public void A_control_that_keys_have_led_to_gets_the_focus_back_from_a_dialog()
    {
        AddButtons("领取 查看 +挑战");
        Frames(10);
        // This leaves the golden button, where the focus started, so that the return to 查看 can
        // only come from memory.
        Strike(Key.Left);
        CDKeyInputDialog.Show();
        Frames(40);
        Assert.Equal("inputField", Current);
        Strike(Key.Escape);
        Frames(40);
        Assert.Equal("查看", Current);
    }

    [Fact]
    public void A_dialog_that_is_opened_again_above_another_one_gets_the_focus()
    {
        CDKeyInputDialog.Show();
        Frames(40);
        CommonRuleDialog.Show("", "");
        Frames(40);
        Assert.NotEqual("inputField", Current);
        // The dialog is already open below the rule dialog. Showing it again has to bring it and
        // the focus to the top.
        CDKeyInputDialog.Show();
        Frames(40);
        Assert.Equal("inputField", Current);
    }

    /// <summary>
    /// The hand points at 挑战 while the player was on 查看. Closing the guide returns to 查看, but
    /// pressing OK on what it shows counts as the player's own move, so the focus stays on 挑战.
    /// </summary>
    [Theory]
    [InlineData(false, "查看")]
    [InlineData(true, "挑战")]
    public void The_hand_gives_the_focus_back_unless_the_player_follows_it(bool follows, string expected)
    {
        AddButtons("领取 查看 +挑战");
        Frames(100);
        var shown = manager.CurrentFocusItem!.Object;
        Strike(Key.Left);
        Assert.Equal("查看", Current);
        StoryGuideDialog.Show(new() { OnlyFinger = true, LitTarget = shown });
        Frames(100);
        Assert.NotEqual("查看", Current);
        if (follows)
            Strike(Key.Return);
        else
            UI.Help.CloseUI();
        Frames(10);
        Assert.Equal(expected, Current);
    }

    [Fact]
    public void A_screen_that_is_made_anew_gives_the_focus_back_to_where_the_player_left_it()
    {
        var screen = SceneObject.NewRect("screen", UI.Dialog.GetLayer(0));
        AddButtons("领取 查看 +挑战", screen.Place);
        Frames(10);
        Strike(Key.Left);
        Assert.Equal("查看", Current);
        // What UsedOn returns is a string, not the control, so it outlives the screen. It has to
        // be read before the screen is destroyed.
        var left = manager.UsedOn(screen.Place)!;
        screen.Destroy();
        Frames(10);

        var again = SceneObject.NewRect("screen", UI.Dialog.GetLayer(0));
        // ReturnTo is called before the new screen has any buttons; the wish has to be kept until
        // a matching one appears.
        manager.ReturnTo(again.Place, left);
        AddButtons("领取 查看 +挑战", again.Place);
        Frames(10);
        Assert.Equal("查看", Current);
    }

    [Fact]
    public void Each_of_several_screens_that_are_made_anew_gives_the_focus_back()
    {
        const string page = "领取 查看 +挑战", tip = "前往 规则 说明";
        // The second screen lies one layer higher and therefore has the focus first, on 前往. The
        // two share no label, so Current also tells which screen has the focus.
        var (below, above) = (Make(0, page), Make(1, tip));
        Frames(10);
        Strike(Key.Right);
        Assert.Equal("规则", Current);
        var left = manager.UsedOn(above)!;
        above.Object.Destroy();
        Frames(10);
        Strike(Key.Left);
        Assert.Equal("查看", Current);
        // The upper screen is gone by now, so this is the memory of the lower one alone.
        var leftBelow = manager.UsedOn(below)!;
        below.Object.Destroy();
        Frames(10);

        (below, above) = (Make(0, page), Make(1, tip));
        manager.ReturnTo(below, leftBelow);
        manager.ReturnTo(above, left);
        Frames(10);
        // Both screens have something to return to, but only the top one may take the focus now.
        Assert.Equal("规则", Current);
        Strike(Key.Right);
        above.Object.Destroy();
        Frames(10);
        // The lower screen's wish has waited while it was covered. Without it, the focus would go
        // to the golden 挑战.
        Assert.Equal("查看", Current);

        Place Make(int layer, string labels)
        {
            var screen = SceneObject.NewRect("screen", UI.Dialog.GetLayer(layer));
            AddButtons(labels, screen.Place);
            return screen.Place;
        }
    }

    [Fact]
    public void The_focus_stays_in_the_place_of_a_button_that_another_one_replaces()
    {
        AddButtons("派遣 领取 +挑战");
        Frames(10);
        Strike(Key.Left);
        var done = manager.CurrentFocusItem!;
        // The replacement stands exactly where 领取 does, three steps to the right, but stays hidden
        // until the press has been made.
        var next = At(done.Place.Parent!, 3, 0, "next").Object;
        next.Active = false;
        Strike(Key.Return);
        NoticeTip.Tell("?");
        Frames(40);
        // The exchange happens while the notice covers the screen, so the focus has to find the
        // place again when the notice closes. The golden button is the tempting wrong answer.
        done.Object.Active = false;
        next.Active = true;
        Strike(Key.Return);
        Frames(10);
        Assert.Equal("next", Current);
    }

    /// <summary>
    /// The picture on the pressed row decides. A plain row hands the focus to its neighbour row1,
    /// while "task-claim" marks a reward, after which the next golden thing is sought, here 规则.
    /// </summary>
    [Theory]
    [InlineData("task", "row1")]
    [InlineData("task-claim", "规则")]
    public void The_last_row_of_a_list_leaves_the_focus_to_the_one_above_but_a_reward_to_the_next_one(string plate, string expected)
    {
        AddButtons("规则 +全部同意");
        Frames(10);
        // Without this worth, 规则 would be an ordinary control and nothing to go to after a reward.
        UI.Dialog.GetLayer(0).Object.GetAllBelow<FocusItem>().Find(static item => item.Object.Name == "规则")!.Object.Add<Gift>().Worth = FirstChoice.Worth.Golden;
        var list = SceneObject.NewRect("list", manager.CurrentFocusItem!.Place.Parent!).Add<ScrollView>();
        list.Object.Rect!.Size = new(400, 400);
        var rows = Enumerable.Range(0, 3).Select(i => At<FocusScrollViewButton>(list.Place, 0, -5 - i, $"row{i}")).ToList();
        rows.ForEach(static row => row.Object.Add<FocusScrollViewItem>());
        rows[2].Object.Add<Image>().Sprite = Sprite.Find(plate);
        Frames(10);
        manager.Focus(rows[2]);
        Strike(Key.Return);
        rows[2].Object.Active = false;
        Frames(10);
        Assert.Equal(expected, Current);
    }

    /// <summary>
    /// With three rows the last one goes and row "1" is the new last. With a single row none is
    /// left, and the focus has to go to 规则, not to the golden button that agrees to everything. The
    /// flag says whether the list is refilled in place or the whole screen is made anew.
    /// </summary>
    [Theory]
    [InlineData(3, false, "1")]
    [InlineData(3, true, "1")]
    [InlineData(1, false, "规则")]
    [InlineData(1, true, "规则")]
    public void The_last_row_of_a_list_leaves_the_focus_to_a_harmless_neighbour(int rows, bool isCovered, string expected)
    {
        var screen = Make(rows);
        manager.Focus(screen.Object.GetAllBelow<LevelDownListItem>()[^1].Object.GetBelow<FocusItem>());
        Strike(Key.Return);
        if (isCovered)
        {
            var left = manager.UsedOn(screen)!;
            screen.Object.Destroy();
            Frames(10);
            screen = Make(rows - 1, left);
        }
        else
        {
            Fill(screen, rows - 1);
        }
        Frames(30);
        // Rows are told apart by their label, which is the number they were filled with; other
        // controls go by Current.
        Assert.Equal(expected, manager.CurrentFocusItem!.Object.Get<LevelDownListItem>() is { } row ? row.labValue.Value : Current);

        Place Make(int rows, string? left = null)
        {
            var screen = SceneObject.NewRect("screen", UI.Dialog.GetLayer(0)).Place;
            // The wish is registered before the buttons and the list exist, as when a screen is
            // rebuilt.
            if (left != null)
                manager.ReturnTo(screen, left);
            AddButtons("规则 +全部同意", screen);
            screen.Child(0).Object.Add<Page>();
            var list = Template.Read("""<ScrollView size="400 400" offset="0 -400"><LoopListContent item="LevelDownListItem" /></ScrollView>""", "list.xml");
            UI.Copy(list, screen.Child(0));
            Fill(screen, rows);
            Frames(30);
            return screen;
        }

        // Rows are numbered from 0, so a list of three shows "0", "1" and "2".
        static void Fill(Place screen, int rows) => screen.Object.GetBelow<LoopListContent>()!.Refill(Enumerable.Range(0, rows).ToList());
    }

    /// <summary>
    /// In the first case the pressed control is spent and its neighbour is golden, so the focus
    /// moves on. In the second the neighbour stands aside and the pressed control is still plain,
    /// so the focus returns to it. Neither case may end on the golden "main".
    /// </summary>
    [Theory]
    [InlineData("Golden", "second")]
    [InlineData("Aside", "first")]
    public void After_a_reward_the_focus_goes_to_the_next_one_that_is_ready(string next, string expected)
    {
        AddButtons("first second +main");
        Frames(10);
        var (first, second) = (Find("first"), Find("second"));
        manager.Focus(first);
        Strike(Key.Return);
        (first.Object.Add<Gift>().Worth, second.Object.Add<Gift>().Worth) = (expected == "first" ? FirstChoice.Worth.Plain : FirstChoice.Worth.Spent, Enum.Parse<FirstChoice.Worth>(next));
        // The notice opens and closes again without an answer; only its closing makes the manager
        // choose anew.
        NoticeTip.Ask("", static () => { });
        Frames(10);
        NoticeTip.Close();
        Frames(30);
        Assert.Equal(expected, Current);

        FocusItem Find(string name) => UI.Dialog.GetLayer(0).Object.GetAllBelow<FocusItem>().Find(item => item.Object.Name == name)!;
    }

    /// <summary>
    /// Lets a test set the worth of a control directly. The worth is null until it is set, and it
    /// can change while the screen is open.
    /// </summary>
    sealed class Gift : Component, IWorth
    {
        public FirstChoice.Worth? Worth { get; set; }
    }

    sealed class Page : DialogUI;

    [Fact]
    public void Where_nothing_can_be_pressed_for_a_moment_nothing_has_the_focus()
    {
        AddButtons("规则 领取");
        Frames(10);
        // The controls stay on the screen and merely stop being usable, so the manager still finds
        // them but may choose none.
        foreach (var item in manager.LastFocusItems!)
            item.IsActive = false;
        manager.Focus(null);
        // Asks the manager to look again; it has to come to the same empty result instead of
        // falling back on a control that is switched off.
        manager.NeedUpdate = true;
        Frames(2);
        Assert.Equal("", Current);
    }

    /// <summary>
    /// After an arrow, the control vanishes for a reason the player did not cause, so a press
    /// already meant for it is dropped. After Return, its going is the result of that press, and
    /// further presses are wanted.
    /// </summary>
    [Theory]
    [InlineData(Key.Left, true)]
    [InlineData(Key.Return, false)]
    public void The_press_for_a_control_that_has_vanished_by_itself_goes_to_no_other(Key last, bool isDropped)
    {
        AddButtons("领取 查看 +挑战");
        Frames(100);
        Strike(Key.Left);
        Frames(100);
        Strike(last);
        manager.CurrentFocusItem!.Object.Destroy();
        Frames(5);
        Assert.NotEqual("", Current);
        Assert.Equal(isDropped, Input.IgnoresPresses);
    }

    /// <summary>
    /// Gold comes first unless it costs, by its tag or by a price in its label such as 98元. Then
    /// ordinary actions win over 规则, and 规则 over 返回. In "取消 +$购买" even the way out is better than
    /// spending.
    /// </summary>
    [Theory]
    [InlineData("规则 领取 +挑战", "挑战")]
    [InlineData("规则 领取 +$购买", "领取")]
    [InlineData("返回 规则 +98元", "规则")]
    [InlineData("取消 +$购买", "取消")]
    [InlineData("取消 $出售 查看", "查看")]
    public void The_focus_starts_on_what_the_screen_is_for(string labels, string expected)
    {
        AddButtons(labels);
        Frames(10);
        Assert.Equal(expected, Current);
    }

    /// <summary>
    /// No case sets IsFocusNo, so the wording alone decides. Spending, exchanging, throwing away,
    /// smelting and dismantling start on the refusal; going to the next level does not.
    /// </summary>
    [Theory]
    [InlineData("是否花费20元宝刷新？", "否")]
    [InlineData("是否确定兑换？", "否")]
    [InlineData("是否丢弃物品", "否")]
    [InlineData("是否熔炼3件装备", "否")]
    [InlineData("将分解选中的英雄，包含高品质英雄，是否继续？", "否")]
    [InlineData("是否进入下一关？", "是")]
    public void A_question_about_money_or_a_loss_starts_on_no(string question, string expected)
    {
        NoticeTip.Show(new(question, 2, "是", "否", null, null));
        Frames(10);
        Assert.Equal(expected, Current);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_button_with_a_price_gets_the_focus_back_but_no_hasty_press(int buttons)
    {
        AddButtons("领取 $购买");
        Frames(10);
        Strike(Key.Right);
        var (paid, presses) = (manager.CurrentFocusItem!, 0);
        paid.Object.Add<Button>().Click.Add(() => presses++);
        // With two buttons the focus starts on the refusal, so that Return closes the notice in
        // both cases.
        NoticeTip.Show(new("?", buttons, "收下", null) { IsFocusNo = buttons == 2 });
        Frames(40);
        Strike(Key.Return);
        Frames(5);
        Assert.Equal(paid, manager.CurrentFocusItem);
        // The focus is back on the button with a price, but this press follows too quickly and
        // could be a leftover from the notice. Only the one after the pause counts.
        Strike(Key.Return);
        Assert.Equal(0, presses);
        Frames(40);
        Strike(Key.Return);
        Assert.Equal(1, presses);
    }

    /// <summary>
    /// The gift costs nothing when it is pressed; the press itself changes its tag and opens a
    /// notice. Afterwards the focus must avoid it, because it now costs or because it answers the
    /// back key. The last flag makes the first press come through the guiding hand instead.
    /// </summary>
    [Theory]
    [InlineData("paid", false, false)]
    [InlineData("paid", false, true)]
    [InlineData("aside", true, false)]
    public void A_button_that_costs_now_or_answers_the_back_key_does_not_get_the_focus_back(string tag, bool answersBackKey, bool isShown)
    {
        AddButtons("查看 领取");
        Frames(40);
        Strike(Key.Right);
        var gift = manager.CurrentFocusItem!.Object;
        if (answersBackKey)
            gift.Add<FocusCancelItem>();
        gift.Add<Button>().Click.Add(() =>
        {
            gift.Tag = tag;
            NoticeTip.Show(new("?", 1, "收下", null));
        });
        if (isShown)
        {
            // The guide's Next passes the press on to the gift, so the same click handler runs as
            // without the hand.
            StoryGuideDialog.Show(new() { OnlyFinger = true, LitTarget = gift, Next = () => HelpOnClick.SendOnClick(gift) });
            Frames(40);
        }
        // The first Return presses the gift or what the hand shows, and the second one accepts the
        // notice.
        Strike(Key.Return);
        Frames(40);
        Strike(Key.Return);
        Frames(40);
        Assert.Equal("查看", Current);
    }

    [Fact]
    public void What_lies_ahead_on_a_screen_comes_before_the_bars_around_it()
    {
        var page = SceneObject.NewRect("page", UI.Ins.Place);
        page.Add<FocusRoot>();
        var bar = SceneObject.NewRect("bar", UI.Ins.Place);
        bar.Add<BottomBoard>();
        bar.Add<FocusRoot>();
        // The control in the bar is nearer and exactly level, yet the one on the page wins. It is
        // found only once the page has nothing left in that direction.
        FocusItem from = At(page.Place, 0, 0, "from"), far = At(page.Place, 9, 3, "far"), near = At(bar.Place, 2, 0, "near");
        Frames(5);
        List<FocusItem> items = [from, far, near];
        Assert.Equal(far, from.Get(FocusDirType.Right, items));
        Assert.Equal(near, from.Get(FocusDirType.Right, [from, near]));
    }

    [Fact]
    public void Rows_with_lists_of_their_own_are_reached_one_after_the_other()
    {
        var outer = SceneObject.NewRect("Outer", UI.Dialog.GetLayer(0)).Add<ScrollView>();
        // The view is 20 high and the rows are 15 apart, so hardly more than one fits and each
        // step down has to scroll.
        outer.Object.Rect!.Size = new(100, 20);
        var rows = outer.Content = SceneObject.NewRect("Rows", outer.Place).Rect;
        var cells = new List<FocusItem>();
        for (var i = 0; i < 6; i++)
        {
            var row = SceneObject.NewRect($"row{i}", rows!);
            row.Rect!.LocalPosition = new(0, -15 * i);
            row.Rect.Size = new(90, 10);
            row.Add<BaseLoopListItem>();
            var inner = SceneObject.NewRect("Inner", row.Place).Add<ScrollView>();
            inner.Vertical = false;
            inner.Object.Rect!.Size = new(80, 10);
            inner.Content = SceneObject.NewRect("Icons", inner.Place).Rect;
            var icon = SceneObject.NewRect($"icon{i}", inner.Content!);
            icon.Rect!.Size = new(8, 8);
            icon.Add<FocusScrollViewItem>();
            cells.Add(icon.Add<FocusScrollViewButton>());
        }
        Frames(10);
        manager.Focus(cells[0]);
        for (var i = 1; i < 6; i++)
        {
            Strike(Key.Down);
            Assert.Equal($"icon{i}", Current);
            // The scrolling takes time; only after it can the next line require the cell's middle
            // to lie within the outer list.
            Frames(60);
            Assert.True(outer.Object.Rect.Area.Contains((Vector2)outer.Object.Rect.ToLocal(cells[i].Place.Position)));
        }
    }

    [Fact]
    public void Keys_stop_at_the_next_list_and_at_a_row_before_its_pictures()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        // The tab, the row and the picture lie in lists or rows of their own. The picture is
        // straight below the tab, but Down has to stop at the row that contains it.
        FocusItem far = At(root, 0, 4, "far"), tab = At<FocusScrollViewButton>(SceneObject.NewRect("tabs", root).Place, 0, 2, "tab");
        FocusItem row = At<FocusScrollViewButton>(SceneObject.NewRect("rows", root).Place, 2, 0, "row");
        row.Object.Rect!.Size = new(60, 10);
        var picture = At<FocusScrollViewButton>(row.Place, 0, 0, "picture");
        picture.Object.Add<CommonItemIcon>();
        picture.Object.Add<FocusScrollViewItem>();
        tab.Object.Add<FocusScrollViewItem>();
        row.Object.Add<FocusScrollViewItem>();
        Frames(3);
        List<FocusItem> items = [far, tab, picture, row];
        Assert.Equal(row, tab.Get(FocusDirType.Down, items));
        // From the row itself, Left leads into it to its picture, although the row reaches further
        // out than the picture.
        Assert.Equal(picture, row.Get(FocusDirType.Left, items));
        Assert.Equal(tab, row.Get(FocusDirType.Up, items));
    }

    [Fact]
    public void Down_comes_to_the_first_row_of_a_list_whose_buttons_stand_aside()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        var list = SceneObject.NewRect("list", root).Add<ScrollView>();
        list.Object.Rect!.Size = new(200, 200);
        var above = At(root, 0, 5, "above");
        // The rows are six steps to the right at heights 3, 1, -1 and -3. The lower ones lie more
        // nearly below the start, but a list is entered at its top row.
        List<FocusItem> items = [above, .. Enumerable.Range(1, 4).Select(i => At<FocusScrollViewButton>(list.Place, 6, 5 - 2 * i, $"row{i}"))];
        items.ForEach(static item => item.Object.GetOrAdd<FocusScrollViewItem>());
        Frames(5);
        Assert.Equal(items[1], above.Get(FocusDirType.Down, items));
    }

    [Fact]
    public void Down_leads_from_a_tab_to_the_first_choice_of_its_page()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        root.Object.Add<FocusRoot>();
        var tab = At<FocusTabItem>(root, 6, 6, "tab");
        FocusItem below = At(root, 6, 4, "below"), first = At(root, 0, 1, "first");
        Frames(5);
        Assert.Equal(below, tab.Get(FocusDirType.Down, [below, first]));
        // The tag outweighs distance: "below" is two steps straight down, while "first" is six to
        // the left and five down.
        first.Object.Tag = "first";
        Assert.Equal(first, tab.Get(FocusDirType.Down, [below, first]));
    }

    [Fact]
    public void Down_leads_from_row_to_row_and_from_button_to_button()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        List<FocusItem> items = [];
        for (var i = 0; i < 2; i++)
        {
            var row = At<FocusScrollViewButton>(root, 0, -2 * i, $"row{i}");
            row.Object.Rect!.Size = new(90, 18);
            row.Object.Add<FocusScrollViewItem>();
            var button = At<FocusScrollViewButton>(row.Place, 0, 0, $"button{i}");
            button.Place.LocalPosition = new(30, 0);
            // The list holds row, button, row, button, so the indices 0 and 2 are rows and 1 and 3
            // are buttons. Down has to keep to its own kind, although a row and its button
            // overlap.
            items.AddRange([row, button]);
        }
        Frames(3);
        Assert.Equal(items[2], items[0].Get(FocusDirType.Down, items));
        Assert.Equal(items[3], items[1].Get(FocusDirType.Down, items));
    }

    [Fact]
    public void Down_reaches_a_short_last_row()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        // The last row lies nine steps to the left and only one down. Such a flat angle is
        // accepted between cells of a list, so that a short last row is not out of reach.
        List<FocusItem> cells = [At<FocusScrollViewButton>(root, 9, 0, "end"), At<FocusScrollViewButton>(root, 0, -1, "last")];
        cells.ForEach(cell => cell.Object.Add<FocusScrollViewItem>());
        Frames(3);
        Assert.Equal(cells[1], cells[0].Get(FocusDirType.Down, cells));
    }

    [Fact]
    public void The_opposite_arrow_returns_instead_of_coming_to_the_way_out()
    {
        var root = SceneObject.NewRect("root", UI.Dialog.GetLayer(0)).Place;
        root.Object.Add<FocusRoot>();
        At(root, 0, 0, "skill");
        At(root, 1, 7, "auto");
        // The way out is nearer on the way back down than "skill", and on the way up it is nearer
        // than "auto". Neither arrow may stop there.
        At(root, 2, 5, "surrender").Object.Add<FocusCancelItem>();
        Frames(10);
        Strike(Key.Up);
        Assert.Equal("auto", Current);
        Strike(Key.Down);
        Assert.Equal("skill", Current);
    }

    [Theory]
    [InlineData("Altar Shop Trial")]
    [InlineData("Altar Shop Trial Arena Rank")]
    [InlineData("Altar Shop Trial Arena Rank Guild Maze Home")]
    [InlineData("Altar Shop Trial Arena Rank Guild Maze Home Mine Boss")]
    public void Keys_lead_from_each_building_of_the_city_to_all_others(string open)
    {
        UI.Dialog.DialogStack.Push(new(UIType.Dialog_MainMenu_Main));
        Frames(5);
        var city = BackGroundMovement.instance!;
        city.IsTweenPlayed = true;
        // These components are taken away before the buildings are switched on and off below, so
        // that the test alone decides which ones are open.
        foreach (var entry in city.Object.GetAllBelow<FunctionName>())
            entry.Object.Remove(entry);
        foreach (var house in city.MenuLists)
            house.Object.Active = open.Contains(house.Object.Name);
        Frames(5);
        List<FocusItem> houses = [.. city.MenuLists.Where(house => house.Object.Active).Select(house => house.Object.Get<Focus3DItem>()!)];
        // The neighbours are asked for with the city moved to each house in turn, as the player
        // would see it from there, and kept for the search below.
        var ways = houses.ToDictionary(house => house, house =>
        {
            city.SetPositionByTarget(house.Place, instant: true);
            Frames(3);
            return Enum.GetValues<FocusDirType>().Select(arrow => house.Get(arrow, houses)).ToList();
        });
        foreach (var house in houses)
        {
            // Collects what can be reached while the loop runs over the same growing list. The
            // inner ToList is needed, because Except would otherwise read the list while AddRange
            // changes it. An arrow that leads nowhere returns the house itself and adds nothing.
            List<FocusItem> reached = [house];
            for (var i = 0; i < reached.Count; i++)
                reached.AddRange(ways[reached[i]].Distinct().Except(reached).ToList());
            Assert.Equal(houses.Count, reached.Count);
        }
    }

    [Fact]
    public void One_mark_follows_the_focus_and_leaves_controls_as_they_were()
    {
        LoginUI.Show("", "");
        Frames(60);
        var tip = UI.Focus.GetBaseUI<FocusFingerTip>(UIType.Focus_FingerTip)!;
        var first = manager.CurrentFocusItem!;
        Assert.Equal((Vector2)first.GetFocusPos(), (Vector2)tip.traContent.Position);
        Strike(Key.Down);
        Frames(40);
        Assert.NotEqual(first, manager.CurrentFocusItem);
        // The mark glides to the new control, so after 40 frames it only has to be very close, not
        // exactly there.
        Assert.True(Vector3.Distance(manager.CurrentFocusItem!.GetFocusPos(), tip.traContent.Position) < .1f);
        Assert.Equal(Vector3.One, first.Place.LocalScale);
        // The mark alone shows the focus; neither the control left behind nor the new one may stay
        // enlarged.
        Assert.Equal(Vector3.One, manager.CurrentFocusItem!.Place.LocalScale);

        UI.Focus.SetClickEnable(false);
        Assert.False(tip.Object.Active);
        UI.Focus.SetClickEnable(true);
        Assert.True(tip.Object.Active);

        // With the page gone there is nothing to mark, so the mark has to vanish although it was
        // enabled again just before.
        UI.Load.CloseUI();
        Frames(10);
        Assert.False(tip.Object.Active);
    }

    [Fact]
    public void The_hand_leaves_a_fight_to_itself_until_the_next_key_and_the_ring_stays()
    {
        var fight = new SceneObject("fight").Add<Game.GameManager>();
        (fight.Active, fight.IsShow) = (false, true);
        AddButtons("认输 2倍");
        Frames(10);
        var tip = UI.Focus.GetBaseUI<FocusFingerTip>(UIType.Focus_FingerTip)!;
        Assert.Equal(0, tip.hand.Alpha); // Whoever has only just opened the fight watches it, too.
        Seconds(1);
        Strike(Key.Left);
        Assert.Equal(1, tip.hand.Alpha);
        Seconds(6);
        // After six seconds without a key the hand is gone, but the ring still shows which control
        // OK would press.
        Assert.Equal((0, true), (tip.hand.Alpha, tip.ring.Object.ActiveInTree));
        var marked = manager.CurrentFocusItem;
        // Only the press is fed here: it brings the hand back while the focus stays. The release
        // that follows moves the focus.
        Input.Feed(Key.Right, true);
        Frames(2);
        Assert.Equal((1, marked), (tip.hand.Alpha, manager.CurrentFocusItem));
        Input.Feed(Key.Right, false);
        Frames(2);
        Assert.NotEqual(marked, manager.CurrentFocusItem);
    }

    [Fact]
    public void What_has_the_focus_stays_on_a_quiet_page()
    {
        var fight = new SceneObject("fight").Add<Game.GameManager>();
        (fight.Active, fight.IsShow) = (false, true);
        var page = SceneObject.NewRect("page", UI.Dialog.GetLayer(0));
        page.Add<Game.FightRoom>();
        page.Add<QuietPage>();
        var panel = page.Add<Group>();
        page.Add<QuietPanel>();
        AddButtons("神器", page.Place);
        var presses = 0;
        page.GetBelow<FocusItem>()!.Object.Add<Button>().Click.Add(() => presses++);
        // The wait is long enough for a quiet page to fade when nothing is touched. The panel with
        // the focus has to stay visible and its button has to work.
        Seconds(12);
        Strike(Key.Return);
        Assert.Equal((1, 1), (panel.Alpha, presses));
    }

    [Fact]
    public void Keys_press_nothing_on_a_page_that_is_barred_for_the_mouse()
    {
        var page = SceneObject.NewRect("page", UI.Dialog.GetLayer(0));
        var group = page.Add<Group>();
        AddButtons("自动", page.Place);
        Frames(40);
        var (button, presses) = (manager.CurrentFocusItem!.Object, 0);
        // The button gets a group of its own, so the bar set on the page's group below has to
        // reach it through that one.
        button.Add<Group>();
        button.Add<Button>().Click.Add(() => presses++);
        Strike(Key.Return);
        Assert.Equal(1, presses);

        // Barring the page for the mouse has to stop the keys as well; the focus stays where it
        // is, and the count shows that OK does nothing.
        group.TakesHits = false;
        Frames(40);
        Strike(Key.Return);
        Assert.Equal(1, presses);
    }

    [Fact]
    public void The_ring_leaves_the_picture_with_the_page_round_its_control()
    {
        var page = SceneObject.NewRect("page", UI.Dialog.GetLayer(0));
        var group = page.Add<Group>();
        AddButtons("自动", page.Place);
        Frames(40);
        var ring = UI.Focus.GetBaseUI<FocusFingerTip>(UIType.Focus_FingerTip)!.traContent.Object;
        Assert.True(ring.Active);
        group.Alpha = 0;
        Frames();
        Assert.False(ring.Active);
    }

    /// <summary>
    /// Corners are tried in the order right below, right above, left below, and the first one
    /// without text is taken. When all four are full, the hand falls back to right below.
    /// </summary>
    [Theory]
    [InlineData("", "right below")]
    [InlineData("right below", "right above")]
    [InlineData("right below, right above", "left below")]
    [InlineData("right below, right above, left below, left above", "right below")]
    public void The_hand_hides_no_text(string texts, string expected)
    {
        var marked = SceneObject.NewRect("marked", UI.Ins.Place).Rect!;
        marked.Size = new(200, 200);
        foreach (var corner in texts.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            var text = SceneObject.NewRect(corner, marked).Add<Text>();
            text.Value = "拾叶游侠";
            // The marked control reaches 100 from its middle, so a text at 150 stands just outside
            // one of its corners.
            text.Rect.AnchoredPosition = new(corner.StartsWith("right") ? 150 : -150, corner.EndsWith("above") ? 150 : -150);
        }
        var hand = SceneObject.NewRect("hand", marked).Add<PointingHand>();
        hand.picture = SceneObject.NewRect("picture", hand.Place).Rect!;
        hand.picture.AnchoredPosition = new(50, -50);
        hand.Point(marked, marked.Object);
        var at = hand.Object.Rect!.AnchorMin;
        // The chosen corner can be read from the anchor: a positive X is the right side and a
        // positive Y the upper one.
        Assert.Equal(expected, $"{(at.X > 0 ? "right" : "left")} {(at.Y > 0 ? "above" : "below")}");
    }

    [Fact]
    public void The_hand_stays_inside_the_screen_beside_what_fills_its_width()
    {
        var marked = SceneObject.NewRect("marked", UI.Ins.Place).Rect!;
        // This leaves 20 pixels on either side, less than the picture's offset of 50, so the hand
        // cannot simply stand outside the corner.
        marked.Size = new(App.Width - 40, 100);
        var hand = SceneObject.NewRect("hand", marked).Add<PointingHand>();
        hand.picture = SceneObject.NewRect("picture", hand.Place).Rect!;
        hand.picture.AnchoredPosition = new(50, -50);
        hand.Point(marked, marked.Object);
        var edge = Math.Abs(((Vector2)marked.ToLocal(hand.picture.Position)).X) + hand.picture.Width / 2;
        Assert.InRange(edge, 0, App.Width / 2f);
    }

    /// <summary>
    /// A level control beats a slanting one even when it is further away: "above" is .849 steps off
    /// and "sibling" .85, and "level" wins at 3.04 against about 1.3. Steep ones like (1, 6) are
    /// not found at all, and (2, 4) only if nothing stands behind the start. Of two equal ones the
    /// first in the list wins, and with no match the start itself is returned.
    /// </summary>
    [Theory]
    [InlineData("far 6 0, near 3 0", "near")]
    [InlineData("steep 1 6, slanting 3 3", "slanting")]
    [InlineData("steep 1 6", "from")]
    [InlineData("behind -1 0, slanting 30 30", "slanting")]
    [InlineData("first 3 3, second 3 -3", "first")]
    [InlineData("above .6 .6, sibling .85 0", "sibling")]
    [InlineData("slanting .96 .91, level 3.04 0", "level")]
    [InlineData("aside 2 4", "aside")]
    [InlineData("before -3 0, aside 2 4", "from")]
    public void The_right_arrow_finds(string others, string expected)
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place);
        root.Add<FocusRoot>();
        var from = At(root.Place, 0, 0, "from");
        var items = new List<FocusItem> { from };
        foreach (var other in others.Split(", "))
        {
            var words = other.Split(' ');
            items.Add(At(root.Place, float.Parse(words[1]), float.Parse(words[2]), words[0]));
        }
        Assert.Equal(expected, from.Get(FocusDirType.Right, items).Object.Name);

        // A neighbour set by hand overrides the search, even for cases where the search found
        // something else or nothing. Disabling the direction in turn overrides that neighbour.
        from.Right = items[^1];
        Assert.Equal(items[^1], from.Get(FocusDirType.Right, items));
        from.DisableRight = true;
        Assert.Equal(from, from.Get(FocusDirType.Right, items));
    }

    [Fact]
    public void What_stands_above_a_wide_control_does_not_lie_to_its_right()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        root.Object.Add<FocusRoot>();
        FocusItem wide = At(root, 0, 0, "wide"), above = At(root, 1.5f, 1.4f, "above"), far = At(root, 6, 4, "far");
        wide.Object.Rect!.Size = new(40, 10);
        List<FocusItem> items = [wide, above, far];
        // The nearer control stands over the wide one's own width, so it counts as above it. Right
        // passes it by and takes the distant one.
        Assert.Equal(far, wide.Get(FocusDirType.Right, items));
        Assert.Equal(above, wide.Get(FocusDirType.Up, items));
    }

    [Fact]
    public void Arrows_pass_over_what_has_nothing_more_to_give()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        FocusItem from = At(root, 0, 0, "from"), chest = At(root, 2, 0, "chest"), next = At(root, 4, 0, "next");
        var gift = chest.Object.Add<Gift>();
        gift.Worth = FirstChoice.Worth.Golden;
        List<FocusItem> items = [from, chest, next];
        Assert.Equal(chest, from.Get(FocusDirType.Right, items));
        gift.Worth = FirstChoice.Worth.Spent;
        // The worth is read at each call, so a chest that has just been emptied is passed over
        // without any refresh.
        Assert.Equal(next, from.Get(FocusDirType.Right, items));
    }

    [Fact]
    public void Neighbours_are_chosen_in_order_and_exceptions_passed_by()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        FocusItem near = At(root, 3, 0, "near"), far = At(root, 9, 0, "far"), up = At(root, 0, 9, "up");
        var many = At<FocusItemMulti>(root, 0, 0, "many");
        many.Rights = [near, up];
        near.isActive = false;
        // Rights is tried in order and an inactive entry is skipped. The position does not matter:
        // "up" lies straight above and is still the answer for Right.
        Assert.Equal(up, many.Get(FocusDirType.Right, [near, far, up]));
        near.isActive = true;
        var except = At<FocusItemWithExcept>(root, 0, 0, "except");
        except.RightExcept = [near];
        // The exception removes only the nearest candidate; the ordinary search goes on and finds
        // the next one in the same direction.
        Assert.Equal(far, except.Get(FocusDirType.Right, [near, far, up]));
    }

    [Fact]
    public void Holding_OK_clicks_on_until_it_is_let_go_or_the_focus_leaves()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        var clicks = 0;
        var item = At<FocusItemPress>(root, 0, 0, "potion");
        item.Object.Add<Button>().Click.Add(() => clicks++);
        At(root, 5, 0, "other");
        // Lets the pause after the controls appear run out, so that the first strike below counts
        // as a click.
        Frames(40);
        manager.Focus(item);

        Strike(Key.Return);
        Assert.Equal(1, clicks);
        Input.Feed(Key.Return, true);
        Frames(6);
        Input.Feed(Key.Return, false); // This release comes too soon to count as a click, but the clicks must not keep repeating.
        Frames(60);
        Assert.Equal(1, clicks);

        Input.Feed(Key.Return, true);
        Seconds(1.32f);
        // One click was made before, so holding for 1.32 seconds has added between 14 and 17.
        Assert.InRange(clicks, 15, 18);
        // OK is still held here. Moving the focus has to stop the repetition, and the later
        // release must not click the control it has moved to.
        Strike(Key.Right);
        var sent = clicks;
        Frames(30);
        Input.Feed(Key.Return, false);
        Frames(2);
        Assert.Equal((sent, "other"), (clicks, Current));
    }

    /// <summary>
    /// Implementing IInstant is what sets this control apart: OK reaches it on the press, without
    /// the wait that others have. It counts clicks so that doubled ones are noticed.
    /// </summary>
    sealed class FightControl : Component, IInstant
    {
        public int Clicks;

        public void OnPointerClick(PointerEvent e) => Clicks++;
    }

    [Fact]
    public void In_a_fight_each_press_of_OK_counts_at_once_and_once()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        var (item, other) = (At(root, 0, 0, "skill"), At(root, 5, 0, "other"));
        var control = item.Object.Add<FightControl>();
        Frames(40);
        manager.Focus(item);
        Strike(Key.Return);
        // The second strike follows at once. An ordinary control would ignore it as too soon, but
        // here both have to count.
        Strike(Key.Return);
        Assert.Equal(2, control.Clicks);
        Input.Feed(Key.Return, true);
        Frames(40);
        // The click has been counted while the key is still down; the release below must not add
        // another.
        Assert.Equal(3, control.Clicks);
        Input.Feed(Key.Return, false);
        Frames(2);
        Assert.Equal(3, control.Clicks);

        manager.Focus(other);
        Input.Feed(Key.Return, true);
        Frames(2);
        // The press began on the other control, so neither holding on nor letting go may click the
        // one that has the focus now.
        manager.Focus(item); // What was pressed has gone.
        Frames(40);
        Input.Feed(Key.Return, false);
        Frames(2);
        Assert.Equal(3, control.Clicks);
    }

    [Fact]
    public void Holding_OK_holds_what_goes_on_under_a_finger()
    {
        var root = SceneObject.NewRect("root", UI.Ins.Place).Place;
        var steps = 0;
        var item = At(root, 0, 0, "minus");
        item.Object.Add<EnchantItemCutButton>().cutAction = () => steps++;
        // The other control counts into the same number, so a press that lands there by mistake
        // would show up as well.
        At(root, 5, 0, "other").Object.Add<Button>().Click.Add(() => steps++);
        Frames(40);
        manager.Focus(item);

        Strike(Key.Return);
        Strike(Key.Return); // This one comes too soon to count as a click, but it has been let go, too.
        // If the hurried strike had left the button held down, the steps would go on during these
        // two seconds.
        Seconds(2);
        Assert.Equal(1, steps);

        Input.Feed(Key.Return, true);
        Seconds(1.1f);
        Input.Feed(Key.Return, false);
        Frames(2);
        Assert.Equal(2, steps); // It has repeated once, and letting go is no further step.

        Input.Feed(Key.Return, true);
        Seconds(2);
        // The repetition starts slowly and then runs on: 1.1 seconds gave one step, two seconds
        // give between 5 and 9 on top of the 2 before.
        Assert.InRange(steps, 7, 11);
        Strike(Key.Right);
        var done = steps;
        Seconds(1);
        Input.Feed(Key.Return, false);
        Frames(2);
        Assert.Equal((done, "other"), (steps, manager.CurrentFocusItem!.Object.Name));

        // Who lets go of an arrow while he presses OK presses where it has led.
        Strike(Key.Left);
        Seconds(1);
        Input.Feed(Key.Right, true);
        Frames();
        // The release of the arrow and the press of OK fall into the same step of time. The arrow
        // has to be dealt with first, so that OK presses "other" and not "minus".
        Input.Feed(Key.Right, false);
        Input.Feed(Key.Return, true);
        Frames(2);
        Input.Feed(Key.Return, false);
        Frames(2);
        Assert.Equal((done + 1, "other"), (steps, manager.CurrentFocusItem!.Object.Name));
    }

    [Fact]
    public void A_long_list_scrolls_with_the_focus()
    {
        var canvas = UI.Dialog.GetLayer(0);
        var view = SceneObject.NewRect("View", canvas).Add<ScrollView>();
        view.Object.Rect!.Size = new(600, 500);
        var list = SceneObject.NewRect("Rows", view.Place).Add<LoopListContent>();
        view.Content = list.Object.Rect;
        (list.item, list.cellWidth) = (ListItemName.DescriptionItem, 600);
        list.setData(Enumerable.Range(0, 1000).Select(i => $"{i}").ToList(), _isIenum: false);
        // The list makes cells for only part of its 1000 rows and uses them again while scrolling,
        // so it is enough to equip the ones that exist now.
        foreach (var cell in list.GetItemList())
        {
            cell.Object.Add<FocusScrollViewItem>();
            cell.Object.Add<FocusScrollViewButton>();
        }
        Frames(10);
        manager.Focus(list.GetItem(0)!.Object.Get<FocusItem>());

        // The cell object says little about the row, as it is reused; its itemIndex tells which
        // row it shows at the moment.
        int Shown() => manager.CurrentFocusItem!.Object.Get<BaseLoopListItem>()!.itemIndex;
        for (var i = 0; i < 60; i++)
            Strike(Key.Down);
        Frames(60);
        var reached = Shown();
        // These strikes come faster than the list scrolls, so some may be lost; the test asks only
        // for clear progress.
        Assert.InRange(reached, 8, 60);
        // Rows are 100 high in a view of 500, so the top of the row with the focus may lie 0 to
        // 400 below the upper edge; 1 is left for rounding.
        Assert.InRange(reached * 100 - list.BarValue, 0, 401);
        for (var i = 0; i < 20; i++)
        {
            Strike(Key.Down);
            Frames(20);
        }
        // With 20 frames after each press none may be lost, so 20 presses lead exactly 20 rows on.
        Assert.Equal(reached + 20, Shown());
        Strike(Key.Up);
        Assert.Equal(reached + 19, Shown());
    }
}
