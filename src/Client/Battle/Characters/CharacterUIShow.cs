namespace Game;

/// <summary>Makes a fighter's model one for screens. In fights it stays switched off.</summary>
public class CharacterUIShow : CharacterCom
{
    public Vector3 offset, angle, createOffset, storyOffset, storyRotate;
    public Component[] BehavioursToDisable = [];
    public SceneObject[] GameObjectsToDisable = [];
    public bool isUIShow;
    public AnimationClip? show;

    public static CharacterUIShow? SetPrefabToUIShow(SceneObject model) => throw new NotImplementedException();
    public void PlayShowAnim() => throw new NotImplementedException();
    public void StopShowAnim() => throw new NotImplementedException();
    public void PlayShowAnimWithAudio() => throw new NotImplementedException();
    public void PlayIdleAnim() => throw new NotImplementedException();
    public void PlayIdleAnimWithAudio() => throw new NotImplementedException();
    public void PlayJumpAnim() => throw new NotImplementedException();
    public void StopJumpAnim() => throw new NotImplementedException();
    public void PlaySkillAnim(int index) => throw new NotImplementedException();
    public void PlayDeathAnim() => throw new NotImplementedException();
    public void PlayAudio(CharacterVoiceType type) => throw new NotImplementedException();
    public static void PlayObtainAudio(string heroPrefabName) => throw new NotImplementedException();
    public static void PlayChooseAudio(string heroPrefabName) => throw new NotImplementedException();
}
