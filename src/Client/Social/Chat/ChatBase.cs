namespace GameUI;

/// <summary>The page of a chat channel. The chat input sends through the page that was shown last.</summary>
public class ChatBase : Component
{
    /// <param name="OnDone">Gets the success flag.</param>
    public virtual void SendMsg(ChatMsg msg, Action<bool>? OnDone) { }

    public virtual void SendMsg(string msg) { }

    /// <summary>With whom the player talks, on a page that has more than one conversation.</summary>
    protected virtual string? Partner => null;

    /// <summary>
    /// Sends what the player has typed. The field is empty at once, so that he can type on before the answer and sends nothing twice. What was
    /// not sent comes back, and what he has typed since follows it up to the field's limit, unless he has gone on to another conversation, which
    /// may use the same field.
    /// </summary>
    internal void SendFrom(TextInput field, Action? onFailed = null)
    {
        var (text, partner) = (field.Value, Partner);
        field.Value = "";
        SendMsg(new() { Msg = text.RemoveSpaceInString() }, success =>
        {
            if (success || !field || !Object.ActiveInTree || partner != Partner)
                return;
            var typed = field.Value;
            field.Value = text;
            field.Insert(typed);
            onFailed?.Invoke();
        });
    }

    /// <summary>Returns whether there is anything to send; if not, asks the player for it.</summary>
    protected static bool HasContent(ChatMsg msg)
    {
        var isEmpty = msg is { Msg: "", Link: null };
        if (isEmpty)
            TextTip.Show("请输入内容");
        return !isEmpty;
    }
}
