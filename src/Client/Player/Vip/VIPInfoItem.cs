namespace GameUI;

/// <summary>One privilege in a list whose rows alternate in colour.</summary>
public sealed class VIPInfoItem : Component
{
    public Text labInfo;
    public SceneObject goBackGround;

    public void SetInfo(int index, string info)
    {
        goBackGround.Active = index % 2 == 1;
        labInfo.Value = info;
    }
}
