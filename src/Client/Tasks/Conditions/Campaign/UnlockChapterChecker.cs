/*
 * Reads whether the chapter in the parameter is unlocked now, instead of counting events; a
 * chapter that was not found reads as 0.
 */
namespace GameClient;

public sealed class UnlockChapterChecker : TaskChecker
{
    ChapterData? chapter;

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Player_LevelUp, EventEnum.Game_Campaign_Win];
    public override int TaskProgress => chapter is { Unlocked: true } ? 1 : 0;
    public override string ProgressStr => TaskProgress < TaskGoal ? "未完成" : "已完成";

    public override void SetTaskParam(string? paramStr) => chapter = Client.Campaign.GetChapter(Numbers(paramStr, 1)[0]);
}
