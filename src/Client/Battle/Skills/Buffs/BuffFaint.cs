/*
 * Runs the character's single buffFaint and keeps its state machine in step, with Faint on
 * application and Faint_over on stopping.
 */
namespace Game;

/// <summary>Keeps the character from acting.</summary>
public class BuffFaint : BuffBaseWithEffect
{
    public static void Faint(CharacterCom character, float time, string effectObject, int iconId)
    {
        character.characterBuff.buffFaint.Start(time, effectObject, iconId);
        character.characterState.ProcessEvent(CharacterFSM.Event.Faint);
    }

    public override void OnBuffStop()
    {
        base.OnBuffStop();
        // While isHoldState is set the event is withheld, so the buff's end doesn't change the
        // state.
        if (!character.characterState.isHoldState)
            character.characterState.ProcessEvent(CharacterFSM.Event.Faint_over);
    }

    public override void OnRemoveDebuff() => Stop();
}
