/*
 * Results of checking an action; a sweep goes ahead only on CanDo.
 */
namespace GameClient;

public enum OperateState
{
    CanDo,
    ItemNotEnough,
    AlreadyDo,
    CountNotEnough,
    ByDoMax,
    AlreadyMax,
}
