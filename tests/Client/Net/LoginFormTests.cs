/*
 * Opens the login screens, fills in their fields and reads what the player is told. Each form
 * reports only its first mistake, as a text tip that Message reads. Screens live in two layers,
 * UI.Load and UI.Tip, and the test of the back key relies on both.
 */
using GameClient;
using GameUI;

namespace Tests;

/// <summary>Tests the validation of the login forms.</summary>
public class LoginFormTests : ClientTest
{
    static string Message => UI.Tip.GetBaseUI<TextTip>(UIType.Tip_Text)!.labTipText.Value;

    /// <summary>
    /// The rows follow the order of the checks: account, password, then the repetition. The rows
    /// with a bad password and an empty repetition show that the password is judged before the two
    /// are compared.
    /// </summary>
    [Theory]
    [InlineData("", "secret", "secret", "请输入账号")]
    [InlineData("ab", "secret", "secret", "您输入的用户名太短")]
    [InlineData("abcdefghijklmnop", "secret", "secret", "您输入的用户名太长")]
    [InlineData("ab_c", "secret", "secret", "您输入的用户名含有非法字符")]
    [InlineData("myshitname", "secret", "secret", "您输入的文字中包含敏感字符，请检查")]
    [InlineData("abc", "", "", "请输入密码")]
    [InlineData("abc", "12345", "12345", "您输入的密码太短")]
    [InlineData("abc", "123456789012345678901", "", "您输入的密码太长")]
    [InlineData("abc", "secret!", "", "您输入的密码含有非法字符")]
    [InlineData("abc", "secret", "Secret", "两次输入密码不一致")]
    public void The_first_mistake_in_a_registration_is_told(string account, string password, string repeat, string message)
    {
        RegisterUI.Show();
        var page = UI.Load.GetBaseUI<RegisterUI>(UIType.Load_Register)!;
        (page.inputAccount.Value, page.inputPassword.Value, page.inputRepeat.Value) = (account, password, repeat);
        page.Register();
        Assert.Equal(message, Message);
    }

    [Fact]
    public void Another_account_does_not_get_the_remembered_password()
    {
        Client.Login.InitLogin();
        Client.Login.DoLogout();
        LoginUI.Show("first", "digest");
        var page = UI.Load.GetBaseUI<LoginUI>(UIType.Load_Login)!;
        Assert.Equal("digest", page.inputPassword.Value);
        // The remembered digest belongs to the first account, so changing the name must empty the
        // field.
        page.inputAccount.Value = "second";
        Assert.Equal("", page.inputPassword.Value);
    }

    [Fact]
    public void The_back_key_closes_the_screen_in_front_although_another_has_opened_behind_it()
    {
        BindCardUI.Show();
        var card = UI.Tip.GetBaseUI<BindCardUI>(UIType.Load_BindCard)!;
        // Opened later but in the other layer, so the card stays in front.
        RegisterUI.Show();
        Seconds(1);
        // Presses the key and lets it go, with a frame for each, as a player would.
        foreach (var held in (bool[])[true, false])
        {
            Input.Feed(Key.Escape, held);
            Frames();
        }
        Seconds(1);
        // Only the card has closed; the registration behind it is still the current screen.
        Assert.Equal((BaseItem.StateEnum.Hide, UIType.Load_Register), (card.State, UI.Load.CurrentLoad));
    }

    /// <summary>
    /// The first two rows have a card number of just 1 but are told about the name, so the name is
    /// checked first.
    /// </summary>
    [Theory]
    [InlineData("", "1", "请输入姓名")]
    [InlineData("Tom", "1", "您输入的姓名不正确")]
    [InlineData("小舟", "", "请输入身份证号")]
    [InlineData("小舟", "110105198513311235", "您输入的身份证号不正确")]
    public void Names_and_numbers_of_identity_cards_are_checked(string name, string card, string message)
    {
        BindCardUI.Show();
        var page = UI.Tip.GetBaseUI<BindCardUI>(UIType.Load_BindCard)!;
        (page.inputName.Value, page.inputCard.Value) = (name, card);
        page.BindCard();
        Assert.Equal(message, Message);
    }
}
