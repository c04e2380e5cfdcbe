/*
 * Listens for the listed operations, but counts only the one whose code equals the parameter.
 */
namespace GameClient;

/// <summary>Met once the player has done the operation whose code is the parameter.</summary>
public sealed class TaskOperateChecker() : CountingChecker([.. Operations.Keys])
{
    static readonly OrderedDictionary<EventEnum, int> Operations = new()
    {
        [EventEnum.Task_ChestCall] = 1,
        [EventEnum.Task_WearEquip] = 2,
        [EventEnum.Task_UnLockHero] = 3,
        [EventEnum.Task_CompoundEquip] = 4,
        [EventEnum.Hero_IntensifyRating] = 8,
        [EventEnum.Task_UnLockSkill] = 5,
        [EventEnum.Task_MeridianUp] = 6,
        [EventEnum.Task_UseMoneyTree] = 7,
        [EventEnum.Task_RatingBreak] = 0,
        [EventEnum.Task_EquipIntensify] = 9,
        [EventEnum.Equip_DefuseEquip] = 10,
        [EventEnum.Hero_ResetTalent] = 13,
        [EventEnum.Hero_UpgradeMantraBuff] = 14,
    };

    int oprateType;

    /// <summary>
    /// The code in the key keeps operations apart: TaskOperate_4 belongs to Task_CompoundEquip.
    /// </summary>
    protected override string StatKey => $"TaskOperate_{oprateType}";

    /// <summary>
    /// Numbers throws if the parameter is missing or malformed.
    /// </summary>
    public override void SetTaskParam(string? paramStr) => oprateType = Numbers(paramStr, 1)[0];

    /// <summary>
    /// One matching event adds all that is still lacking: with a goal of 3 and progress 1, it adds
    /// 2.
    /// </summary>
    protected override int Amount(EventEnum eventType, object[] args) =>
        Operations.GetValueOrDefault(eventType) == oprateType ? TaskGoal - TaskProgress : 0;
}
