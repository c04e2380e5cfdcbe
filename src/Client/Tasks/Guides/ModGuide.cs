namespace GameClient;

/// <summary>Holds the loading tips and the guides shown after a defeat.</summary>
public class ModGuide : ClientModule
{
    readonly List<GuideData> guideList = [];

    /// <summary>The tips that help against a demon's trick, by its skill.</summary>
    readonly Dictionary<int, string> answers = [];

    public readonly List<string> TipTextList = [];

    /// <summary>A flag for scripts.</summary>
    public bool IsTVHPFull;

    /// <summary>The guides whose function is unlocked.</summary>
    public List<GuideData> GuideList => guideList.FindAll(guide => guide.GetFunc() is null or { Unlocked: true });

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Guide");

    /// <summary>Returns a random loading tip, or an empty text before the tables are read.</summary>
    public string GetTip() => TipTextList.Count == 0 ? "" : TipTextList[RandomStream.Looks.Range(0, TipTextList.Count)];

    /// <summary>What helps against a demon's trick, if this one knows it. Others of his name may not.</summary>
    internal string? GetTipAbout(BaseHeroData demon) =>
        demon.Skills.Find(skill => answers.ContainsKey(skill.ID)) is { } trick ? answers[trick.ID] : null;

    public override void InitData(DbAccess db)
    {
        foreach (var row in db.Rows("Guide"))
            guideList.Add(new(row));

        foreach (var row in db.Rows("LoadTip"))
            if (row.GetValue<string>("TipText") is var tip && !(App.Television && tip.Contains("鼠标"))) // A remote control has no mouse.
            {
                TipTextList.Add(tip);
                // The table of another server may not have the column.
                if (DbAccess.GetColumnIndex(row, "Trick") >= 0 && row.GetNullable<int>("Trick") is { } trick)
                    answers[trick] = tip;
            }
    }

    public override void ResetData()
    {
        base.ResetData();
        IsTVHPFull = false;
    }
}
