/*
 * Adds value to originHPMax as an amount of life, and keeps the maximum from going below 0.
 */
namespace Game;

/// <summary>Changes the maximum life. Raising it does not heal.</summary>
public class BuffMaxHP : BuffBaseOverlayWithEffect
{
    public static void ChangeMaxHP(CharacterCom character, float time, float percentage, string effectObject, int iconId) =>
        character.characterBuff.buffMaxHp.Start(time, percentage, effectObject, iconId);

    public override void OnUpdateValues()
    {
        var health = character.characterHealth;
        health.HPMax = Math.Max(health.originHPMax + value, 0);
        // Life of 900 stays 900 under a maximum of 1200 but drops to 800 under one of 800.
        health.HP = Math.Min(health.HP, health.HPMax);
    }
}
