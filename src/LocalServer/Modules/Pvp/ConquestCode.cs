/*
 * Numbers the tower's refusals from 5101 up, each with its text.
 */
using System.ComponentModel;

namespace Server.Modules;

enum ConquestCode
{
    [Description("当前层数不可进入")] WrongStage = 5101,
    [Description("队伍中有不能登台的英雄")] UnfitHero,
    [Description("通关后才能领取")] NotPassed,
}
