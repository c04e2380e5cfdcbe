/*
 * Holds a pond's grids, one for each row of the PracticeGrid table. The constructor creates them
 * before it calls InitInfo, which fills them from the record. A later InitInfo updates the same
 * grid objects, so rows on an open board stay valid.
 */
namespace GameClient;

/// <summary>The pond of a home, in which heroes sit to gain experience.</summary>
public class PracticePondInfo : BuildingInfo<PracticePondData>
{
    public readonly OrderedDictionary<int, PracticeGridInfo> PracticeGridInfo = [];

    public PracticePondInfo(JObject json, HomeInfo home) : base(home, Client.Home.PracticePondNotify, Client.Home.PracticePondData)
    {
        foreach (var row in Client.Home.PracticeGrid.Values)
            PracticeGridInfo.Add(row.ID, new(row, this));
        InitInfo(json);
    }

    protected override string upgradeMethod => "UpgradePraticePond";
    protected override string finishUpgradeMethod => "FinishPraticePondUp";

    public override void InitInfo(JObject json)
    {
        Level = json["Level"].OptInt(0);
        // The start of the pond's own upgrade; each grid keeps a separate start of training.
        StartTime = json["BuildStamp"].OptLong(0);
        var grids = json["Grids"].OptObject();
        // Goes by the table's grids and not by the record's: an unknown ID in the record is
        // ignored. The keys are IDs as text, so grid 3 reads "3".
        foreach (var grid in PracticeGridInfo.Values)
            grid.InitInfo(grids[$"{grid.ID}"].OptObject());
    }

    internal override void FollowClock()
    {
        base.FollowClock();
        foreach (var grid in PracticeGridInfo.Values)
            grid.FollowClock();
    }
}
