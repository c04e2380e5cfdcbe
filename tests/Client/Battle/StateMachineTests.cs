/*
 * Checks the state machine of characters against a table of events and states, then the order of
 * its callbacks. For each cell a fresh machine is led into the starting state along ways, and the
 * event is sent there. No fighter is needed, since the machine works by itself.
 */
using Game;
using Event = Game.CharacterFSM.Event;
using State = Game.CharacterFSM.State;

namespace Tests.Battle;

public class StateMachineTests
{
    /// <summary>
    /// The events that bring a new machine from Idle to the state. The test looks up each enum
    /// value here, so a state without an entry throws.
    /// </summary>
    static readonly Dictionary<State, Event[]> ways = new()
    {
        [State.Idle] = [],
        [State.Attack] = [Event.Find_enemy],
        [State.Death] = [Event.Death],
        [State.Faint] = [Event.Faint],
        [State.Repel] = [Event.Repel],
        [State.Run] = [Event.Run_to_position],
        [State.Skill] = [Event.Use_skill],
        [State.Stun] = [Event.Stun],
    };

    /// <summary>
    /// Columns follow the enum's values: Attack, Death, Faint, Idle, Repel, Run, Skill, Stun. A dot
    /// means that the state stays. So Find_enemy leads to Attack from the fourth column, Idle, and
    /// changes nothing elsewhere.
    /// </summary>
    [Theory]
    [InlineData(Event.Death, "Death . Death Death Death Death Death Death")]
    [InlineData(Event.Enemy_miss, "Idle . . . . Idle . .")]
    [InlineData(Event.Faint, "Faint . . Faint . Faint Faint .")]
    [InlineData(Event.Faint_over, ". . Idle . . . . .")]
    [InlineData(Event.Find_enemy, ". . . Attack . . . .")]
    [InlineData(Event.Reach_attack_range, ". . . . . Idle . .")]
    [InlineData(Event.Reach_position, ". . . . . Idle . .")]
    [InlineData(Event.Repel, "Repel . . Repel . Repel Repel Repel")]
    [InlineData(Event.Repel_over, ". . . . Idle . . .")]
    [InlineData(Event.Run_to_position, "Run . . Run . Run . .")]
    [InlineData(Event.Skill_end, ". . . . . . Idle .")]
    [InlineData(Event.Stun, "Stun . . Stun Stun Stun Stun Stun")]
    [InlineData(Event.Stun_over, ". . . . . . . Idle")]
    [InlineData(Event.Use_skill, "Skill . . Skill . Skill . .")]
    public void Events_lead_from_state_to_state(Event sent, string results)
    {
        foreach (var (from, expected) in Enum.GetValues<State>().Zip(results.Split(' ')))
        {
            var fsm = new CharacterFSM();
            foreach (var step in ways[from])
                fsm.processEvent(step, null);
            Assert.Equal(from, fsm.currentState());
            fsm.processEvent(sent, null);
            // The starting state stands on both sides only so that a failure names it.
            Assert.Equal((from, expected == "." ? from.ToString() : expected), (from, fsm.stateName(fsm.currentState())));
        }
    }

    [Fact]
    public void Reactions_run_in_order_and_may_send_events_themselves()
    {
        var fsm = new CharacterFSM();
        var said = "";
        fsm.OnRunLeave += to => said += $"leave {to}, ";
        fsm.OnReachPos += to => said += $"there {to}, ";
        fsm.OnIdleEnter += to => said += $"idle {to}, ";
        fsm.processEvent(Event.Run_to_position, 1);
        fsm.processEvent(Event.Reach_position, 2);
        // All three callbacks get the argument of the event that ended the run, 2, not the 1 that
        // began it.
        Assert.Equal("leave 2, there 2, idle 2, ", said);

        // The callback sends an event while the first is still being handled. The machine must
        // finish entering Run and then go on to Idle, leaving Run as the last state.
        fsm.OnRunEnter += _ => fsm.processEvent(Event.Reach_attack_range, null);
        fsm.processEvent(Event.Run_to_position, 3);
        Assert.Equal((State.Idle, State.Run), (fsm.currentState(), fsm.lastState()));
    }
}
