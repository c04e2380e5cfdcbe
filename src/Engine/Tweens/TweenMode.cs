/*
 * Lists the ways a tween can run: once, repeatedly or to and fro.
 */
namespace Engine;

public enum TweenMode
{
    Once,
    Loop,
    BackAndForth,
}
