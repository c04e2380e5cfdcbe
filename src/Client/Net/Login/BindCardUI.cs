using System.Text.RegularExpressions;

namespace GameUI;

/// <summary>Asks for the player's real name and identity card number.</summary>
public partial class BindCardUI : TipUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Load_BindCard, [UIItemName.TIP_NOCLICKBG, "UI/Load/BindCardUI"]);

    public TextInput inputName;
    public TextInput inputCard;

    [GeneratedRegex(@"^[1-9]\d{5}(18|19|([23]\d))\d{2}((0[1-9])|(10|11|12))(([0-2][1-9])|10|20|30|31)\d{3}[0-9Xx]$|^[1-9]\d{5}\d{2}((0[1-9])|(10|11|12))(([0-2][1-9])|10|20|30|31)\d{3}$")]
    private static partial Regex Card { get; }

    [GeneratedRegex(@"^[\u4E00-\u9FA5\uf900-\ufa2d·s]{2,20}$")]
    private static partial Regex Name { get; }

    public static void Show() => UI.Tip.ShowUI<BindCardUI>(ThisInfo);

    public void BindCard()
    {
        var (name, card) = (inputName.Value, inputCard.Value);
        if (WhyNot(name, card) is { } reason)
            TextTip.Show(reason);
        else
            Client.Login.BindCard(name, card, result =>
            {
                TextTip.Show(result ? "实名注册成功" : result.Info);
                if (result)
                    Close();
            });
    }

    static string? WhyNot(string name, string card) =>
        name == "" ? "请输入姓名"
        : !Name.IsMatch(name) ? "您输入的姓名不正确"
        : card == "" ? "请输入身份证号"
        : !Card.IsMatch(card) ? "您输入的身份证号不正确"
        : null;

    public void ShowUserAgreement() => App.OpenAddress(Client.Login.UserAgreement());
    public void Close() => UI.Tip.CloseUI<BindCardUI>(ThisInfo);
}
