/*
 * Runs the condition again on each read of Done, remembering no earlier answer.
 */
namespace Engine;

sealed class ConditionWait(Func<bool> condition) : IWait
{
    public bool Done => condition();
}
