namespace GameUI;

/// <summary>A strip on a lottery's screen that shows each win for a few seconds.</summary>
public sealed class MallNotice : Component
{
    public MallType Type;
    public Place NoticeList;
    public SceneObject broadCastItem;

    public void InitInfo(MallType type, int actID)
    {
        Type = type;
        Client.Mall.GetMallBroadcast(type, actID, null);
    }

    public void SetData(string nickName, int amount)
    {
        var line = UI.CopyInstance(NoticeList, broadCastItem).Get<MallBroadcastItem>()!;
        line.Object.Active = true;
        line.SetData(Type, $"侠士 {PlayerText.Plain(nickName)} 获得了", amount);
        line.InvokeDestroy();
    }
}
