/*
 * Holds only length and clock; the end time stays in each routine, so several can share one
 * instance.
 */
namespace Engine;

sealed record SecondsWait(float Seconds, bool Real);
