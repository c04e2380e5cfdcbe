/*
 * Takes a gift code from the player and reports what became of it. Opening the dialog empties the
 * field; CheckCDKey then cleans the text and hands it to Client.System, whose callback opens the
 * reward dialog or shows a tip.
 */
namespace GameUI;

/// <summary>Asks for a gift code.</summary>
public sealed class CDKeyInputDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_CDKeyInput, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Player/CDKeyInputDialog"]);

    public TextInput inputField;

    public static void Show() => UI.Dialog.ShowUI<CDKeyInputDialog>(ThisInfo);

    public override void SetData() => inputField.Value = "";

    public void CheckCDKey()
    {
        // The cleaned code goes back into the field, so the player sees exactly what is sent.
        // Input of spaces alone ends as "" and stops at the tip below.
        var code = inputField.Value = UIInputRegex.IgnoreSpecialCharacters(inputField.Value.Replace(" ", ""));
        if (code == "")
        {
            TextTip.Show("请输入兑换码");
            return;
        }
        Client.System.UseRewardCode(code, (success, state, rewards) =>
        {
            if (success && state == RewardCodeState.Success)
                GetItemDialog.Show("成功兑换", rewards!);
            else if (success && Answer(state) is { } answer)
                TextTip.Show(answer);
        });
    }

    /// <summary>
    /// Null for a state without a text here, and then the caller shows no tip.
    /// </summary>
    static string? Answer(RewardCodeState state) => state switch
    {
        RewardCodeState.NotExist => "兑换码不存在或已过期",
        RewardCodeState.UsedOut => "兑换码已用完",
        RewardCodeState.AlreadyUsed => "已使用过该兑换码",
        RewardCodeState.Limited => "您已使用过此类型兑换码，不能再次使用",
        _ => null,
    };
}
