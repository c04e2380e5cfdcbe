/*
 * Stores achievement counters under the given name and value, and pays a task's table reward
 * against its entry in "Reward".
 */
using Server.Game;

namespace Server.Modules;

sealed class AchieveModule : Module
{
    public void SetAchieveStat(string name, long value) => Me.State.Object("Achieve").Object("Stat")[name] = value;

    public object?[] GetAchieveReward(int task)
    {
        TakeOnce(Me.State.Object("Achieve").Object("Reward"), task.Key());
        Give(Tables["Task"].Find(task)!.Pairs());
        return [Changes()];
    }
}
