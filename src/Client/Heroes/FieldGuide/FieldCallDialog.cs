/*
 * Runs the summoning gesture from the first line to the request. SetData clears what an earlier
 * gesture left, opens a line at the origin and starts GeneratePoint, which places the points one
 * after another. Each point reports the pointer to OnPointEnterPoint, which accepts only the next
 * number, ends the open line there and opens another or starts Call. Call plays the flash and then
 * DoCall requests the hero. nowLine and nowPointIdx hold the progress between these steps.
 */
using System.Collections;

namespace GameUI;

/// <summary>
/// Summons a hero by drawing one line through numbered points. Scripts open it while the pointer is held; lifting the pointer
/// early closes it.
/// </summary>
public class FieldCallDialog : DialogUI
{
    public const int CALL_POINT_COUNT = 5;

    /// <summary>Real seconds from one point to the next.</summary>
    public const float TIEM_YEILD = .2f;

    const float Rim = 200;
    const float BeforeFlash = .4f, AfterFlash = .5f;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_FieldCall, ["UI/Dialog/Character/FieldCallDialog"]);

    static readonly Color Reached = new(1, 235 / 255f, 4 / 255f);

    public RectPlace Content;
    public Place conLine;
    public Place conPoint;
    public Place originPos;
    public Place trialEffectPos;

    readonly List<FieldCallPointItem> CallPoints = [];
    readonly List<UILineItem> Lines = [];
    HeroFieldData? data;

    /// <summary>The piece of the line that follows the pointer.</summary>
    public UILineItem? nowLine { get; private set; }

    /// <summary>The last point reached; 0 at the origin.</summary>
    public int nowPointIdx { get; private set; }

    public static void Show(HeroFieldData data) => UI.Dialog.ShowUI<FieldCallDialog>(ThisInfo, dialog => dialog.SetData(data));

    public void SetData(HeroFieldData? data)
    {
        if (data == null)
            return;
        this.data = data;
        ClearLine();
        ClearPoint();
        OpenLine(originPos);
        // Must follow ClearPoint, which leaves -1; from 0 the next number accepted is 1.
        nowPointIdx = 0;
        trialEffectPos.Object.Active = false;
        StartRoutine(GeneratePoint());
    }

    public void ClearLine()
    {
        Lines.ForEach(line => line.Object.Destroy());
        Lines.Clear();
        nowLine = null;
    }

    public void ClearPoint()
    {
        CallPoints.ForEach(point => point.Object.Destroy());
        CallPoints.Clear();
        // Points are numbered from 1, so at -1 none of them counts as the next.
        nowPointIdx = -1;
    }

    public UILineItem InstanceLine()
    {
        var line = UI.LoadInstance(conLine, "UI/Item/UILineItem").Get<UILineItem>()!;
        line.Object.Name = "line";
        line.PointUp = OnLineBreakoff;
        return line;
    }

    public FieldCallPointItem InstanceCallPoint() => UI.LoadInstance(conPoint, "UI/Item/FieldCallPointItem").Get<FieldCallPointItem>()!;

    void OpenLine(Place start)
    {
        nowLine = InstanceLine();
        nowLine.SetData(start, null);
        Lines.Add(nowLine);
    }

    /// <summary>Spreads the points round the middle and numbers them in a random order.</summary>
    public IEnumerator GeneratePoint()
    {
        var chance = RandomStream.Looks;
        // Half the width less the rim: a width of 1000 gives (1000 - 200) / 2 = 400.
        var reach = (Content.Width - Rim) / 2;
        var start = chance.Range(0, 360);
        List<Vector3> free = [];
        for (var i = 0; i < CALL_POINT_COUNT; i++)
        {
            // The first point may lie anywhere from the middle outwards, the others only in the
            // outer half: with a reach of 400, from 200 on.
            var radius = (int)chance.Range(i == 0 ? 0 : reach / 2, reach);
            // The points stand 360 / 5 = 72 degrees apart, so a start of 90 gives 90, 162, 234,
            // 306 and 378. Different directions keep them from piling up.
            var angle = (start + i * (360 / CALL_POINT_COUNT)) * Maths.ToRadians;
            free.Add(new(radius * MathF.Cos(angle), radius * MathF.Sin(angle), 0));
        }
        while (free.Count > 0)
        {
            yield return Wait.EndOfFrame;
            trialEffectPos.Object.Active = true;
            var pick = chance.Range(0, free.Count);
            var point = InstanceCallPoint();
            point.Place.LocalPosition = free[pick];
            point.PointerEnter = OnPointEnterPoint;
            free.RemoveAt(pick);
            CallPoints.Add(point);
            // The point is in the list already, so the count is its number: the first picked gets
            // 1. OnPointEnterPoint relies on this when it looks up number i at index i - 1.
            point.SetData(CallPoints.Count);
            yield return Wait.RealSeconds(TIEM_YEILD);
        }
    }

    /// <summary>
    /// The cast drops the depth of the converted position, so the trail stays at a local depth of
    /// 0.
    /// </summary>
    protected override void OnFrame() => trialEffectPos.LocalPosition = (Vector2)Content.ToLocal(UI.Ins.Camera.ScreenToWorld(Input.Pointer));

    public void OnPointEnterPoint(int i, Image icon, SceneObject effect)
    {
        // After point 2 only point 3 counts; entering 2 again or 4 does nothing. Without an open
        // line no point counts.
        if (!nowLine || i != nowPointIdx + 1)
            return;
        var point = CallPoints[i - 1].Place;
        nowLine.SetEnd(point);
        // The finished line stays in Lines, so ClearLine can still destroy it. While nowLine is
        // null, further points are ignored.
        nowLine = null;
        nowPointIdx = i;
        icon.Color = Reached;
        effect.Active = true;
        if (i == CallPoints.Count)
            StartRoutine(Call());
        else
            OpenLine(point);
    }

    public void OnLineBreakoff(UILineItem line)
    {
        ClearLine();
        UI.Dialog.CloseUI();
    }

    public IEnumerator Call()
    {
        // The request goes out .4 + .5 = .9 seconds after this routine starts, with the flash in
        // between.
        yield return Wait.Seconds(BeforeFlash);
        CallPoints.ForEach(point => point.PlayEffect());
        yield return Wait.Seconds(AfterFlash);
        DoCall();
    }

    public void DoCall() => data!.Call((_, rewards) =>
    {
        // Runs whether or not the summons succeeded. Rewards are null if no reply was processed,
        // and then the dialog just closes.
        UI.Dialog.CloseDialog(ThisInfo.Type);
        rewards?.ForEach(reward => reward.OnUIGet());
    });
}
