using Game;

namespace GameUI;

/// <summary>Scatters the random drops of the idle fight as boxes over its rectangle.</summary>
public sealed class DropReward : Component
{
    const int Tries = 60;

    /// <summary>Boxes nearer than this would cover each other.</summary>
    const float Apart = 120;

    /// <summary>The width and height of a box.</summary>
    const float Width = 96;

    /// <summary>Where collected items fly to.</summary>
    public Place EndTrans;

    /// <summary>The parent of the flying icons.</summary>
    public Place RewardsTrans;
    public List<DropRewardBox> DropBoxList = [];

    /// <summary>The most pieces in one box. A large drop raises it for good.</summary>
    int maxBoxCount = 5;

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnDrop, EventEnum.Game_Campaign_RandomDropReward);

    void OnDrop(EventEnum type, object[] args) => SetData(new(Convert.ToInt32(args[0]), Convert.ToInt32(args[1])));

    public void SetData(ItemAmount item)
    {
        var amounts = Split(item.Amount, DropBoxList.Count, ref maxBoxCount);
        for (var i = 0; i < amounts.Count; i++)
            DropBoxList[i].SetData(new(item.Data, amounts[i]), GetFreePos(), EndTrans.LocalPosition, RewardsTrans);
    }

    /// <summary>Returns a place beside the fighters and the boxes that lie there already, unless chance finds none.</summary>
    internal Vector2 GetFreePos()
    {
        var pos = GetRandomPos();
        for (var tries = 1; tries < Tries && !IsFree(pos); tries++)
            pos = GetRandomPos();
        return pos;
    }

    bool IsFree(Vector2 pos)
    {
        var at = pos + (Vector2)Place.LocalPosition;
        var room = new Rect(at.X - Width / 2, at.Y - Width / 2, Width, Width);
        foreach (ref readonly var seen in SeenFighter.All)
            if (seen.Whole.Overlaps(room))
                return false;
        return !DropBoxList.Exists(box => box.Object.Active && ((Vector2)box.Place.LocalPosition - pos).Length <= Apart);
    }

    /// <summary>The pieces for each box; the last one takes what is left.</summary>
    internal static List<int> Split(int amount, int boxes, ref int perBox)
    {
        if (amount / perBox > boxes)
            perBox = (amount + boxes - 1) / boxes;
        var amounts = new List<int>();
        for (var left = amount; left > 0; left -= amounts[^1])
            amounts.Add(amounts.Count == boxes - 1 ? left : Math.Min(left, perBox));
        return amounts;
    }

    public Vector2 GetRandomPos()
    {
        var half = Object.Rect!.Size / 2;
        return new(RandomStream.Looks.Range(-half.X, half.X), RandomStream.Looks.Range(-half.Y, half.Y));
    }
}
