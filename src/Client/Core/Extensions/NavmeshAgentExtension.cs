/*
 * With a stopping distance of 1, an agent has arrived at 1.5.
 */
namespace GameClient;

public static class NavmeshAgentExtension
{
    const float Tolerance = .5f;

    public static bool IsArrive(this PathAgent agent) => agent.RemainingDistance <= agent.StoppingDistance + Tolerance;
}
