namespace GameClient;

/// <summary>What players are told while they wait, and after a defeat.</summary>
public class ModGuide : ClientModule
{
    readonly List<GuideData> guideList = [];

    public readonly List<string> TipTextList = [];

    /// <summary>Those that are open now.</summary>
    public List<GuideData> GuideList => guideList.FindAll(guide => guide.GetFunc() is null or { Unlocked: true });

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Guide");

    /// <summary>Another one each time; empty before the tables are read.</summary>
    public string GetTip() => TipTextList.Count == 0 ? "" : TipTextList[RandomStream.Looks.Range(0, TipTextList.Count)];

    public override void InitData(DbAccess db)
    {
        var reader = db.ReadFullTable("Guide");
        while (reader.Read())
            guideList.Add(new(reader));

        reader = db.ReadFullTable("LoadTip");
        while (reader.Read())
            TipTextList.Add(reader.GetValue<string>("TipText"));
    }

    public override void ResetData()
    {
        guideList.Clear();
        TipTextList.Clear();
    }
}
