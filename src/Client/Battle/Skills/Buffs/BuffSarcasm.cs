namespace Game;

/// <summary>A taunt: the character attacks its source before anyone else.</summary>
public class BuffSarcasm : BuffBaseWithEffect
{
    public CharacterCom? source;

    public static void Sarcasm(CharacterCom character, CharacterCom sarcasmSource, float time, string effectObject, int iconId)
    {
        var buff = character.characterBuff.buffSarcasm;
        buff.Start(time, effectObject, iconId);
        buff.source = sarcasmSource;
    }

    public override void OnRemoveDebuff() => Stop();
}
