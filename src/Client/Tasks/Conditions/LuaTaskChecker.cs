/*
 * Forwards each overridden operation to a function of the same name in the script table, passing
 * the table itself as the first argument. Property getters use the prefix get_.
 */
using GameClient.Scripting;

namespace GameClient;

/// <summary>A condition written in Lua. Where the script has no function for an operation, the default behaviour runs.</summary>
public sealed class LuaTaskChecker(LuaTable script) : TaskChecker
{
    /// <summary>
    /// The functions are looked up once, at construction, so one put into the table later is not
    /// noticed. A value that is not a function counts as absent.
    /// </summary>
    readonly LuaFunction? fnget_EventEnums = script.Find("get_EventEnums") as LuaFunction;
    readonly LuaFunction? fnget_TaskProgress = script.Find("get_TaskProgress") as LuaFunction;
    readonly LuaFunction? fnget_ProgressStr = script.Find("get_ProgressStr") as LuaFunction;
    readonly LuaFunction? fnSetTaskParam = script.Find("SetTaskParam") as LuaFunction;
    readonly LuaFunction? fnIsShow = script.Find("IsShow") as LuaFunction;
    readonly LuaFunction? fnOnEvent = script.Find("OnEvent") as LuaFunction;
    readonly LuaFunction? fnOnEnable = script.Find("OnEnable") as LuaFunction;
    readonly LuaFunction? fnOnDisable = script.Find("OnDisable") as LuaFunction;

    /// <summary>
    /// A script function that returns nothing gives an empty list, not the base list.
    /// </summary>
    public override IReadOnlyList<EventEnum> EventEnums =>
        fnget_EventEnums is null ? base.EventEnums : fnget_EventEnums.Get<LuaTable, EventEnum[]>(script) ?? [];

    public override int TaskProgress => fnget_TaskProgress?.Get<LuaTable, int>(script) ?? 0;
    public override string ProgressStr => fnget_ProgressStr is null ? base.ProgressStr : fnget_ProgressStr.Get<LuaTable, string>(script) ?? "";

    public override void SetTaskParam(string? paramStr) => fnSetTaskParam?.Run(script, paramStr);
    /// <summary>
    /// A script's false is an answer too: the base check runs only if the function is absent, so a
    /// script that still wants that check must make it itself.
    /// </summary>
    public override bool IsShow(TaskInfo taskInfo) => fnIsShow?.Get<LuaTable, TaskInfo, bool>(script, taskInfo) ?? base.IsShow(taskInfo);

    /// <summary>
    /// A script's OnEvent replaces the base handling instead of adding to it.
    /// </summary>
    public override void OnEvent(EventEnum eventType, object[] args)
    {
        if (fnOnEvent is null)
            base.OnEvent(eventType, args);
        else
            fnOnEvent.Run(script, eventType, args);
    }

    /// <summary>
    /// OnEnable and OnDisable are replaced independently, so a script with just one of them is
    /// paired with the base version of the other.
    /// </summary>
    protected override void OnEnable()
    {
        if (fnOnEnable is null)
            base.OnEnable();
        else
            fnOnEnable.Run(script);
    }

    protected override void OnDisable()
    {
        if (fnOnDisable is null)
            base.OnDisable();
        else
            fnOnDisable.Run(script);
    }
}
