// As much of these classes as fighters use; each moves to a file of its own.
#pragma warning disable IDE0060
namespace Game
{
    public class ProjectorShadow : Singleton<ProjectorShadow>
    {
        public void SetTarget(Place target) => throw new NotImplementedException();
    }

    public class DisplayHUD : Component
    {
        public HUDProgressBase? mHPProgress;
        public HUDProgressBase InitProgress(HeroInfo heroInfo, SceneObject progressHUD, bool isNeedHide) => throw new NotImplementedException();
        public void InitNickName(string nickName) => throw new NotImplementedException();
        public void SetCharacterHealth(CharacterHealth characterHealth) => throw new NotImplementedException();
        public void ShowHud() => throw new NotImplementedException();
        public void HideHud() => throw new NotImplementedException();
        public void LessHP(float value, bool critical, bool extra, bool isDie) => throw new NotImplementedException();
        public void AddHP(float value, bool critical) => throw new NotImplementedException();
        public void ShowMiss() => throw new NotImplementedException();
        public void ShowPImmunity() => throw new NotImplementedException();
    }

    public class HUDProgressBase : Component
    {
        public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(.27f, .729412f, 1);
        public virtual void ChangeProgressColor(Color color) => throw new NotImplementedException();
    }

    public class HUDText : Component
    {
        public static void Spawn(SceneObject hud, Place target, string text) => throw new NotImplementedException();
        public static SceneObject? Spawn(SceneObject hud, Place target, string text, Color color) => throw new NotImplementedException();

        /// <summary>A gain over a fighter's head.</summary>
        public static void SpawnBuff(CharacterCom character, string text) { }

        /// <summary>A harm.</summary>
        public static void SpawnDeBuff(CharacterCom character, string text) { }
    }

    public class ModelFade : Component
    {
        public bool fadeOut;
    }

    public class QarnScreenExplore : Component
    {
        public static void Explore(Curve curve, Vector2 center, float time, float rangeMulti) => throw new NotImplementedException();
    }

    public class MFExplosionPostFX : Singleton<MFExplosionPostFX>
    {
        public struct S_WaveParams(float amplitude, float freq, float speed, float duration, float radius, float delay)
        {
            public float m_Amplitude = amplitude, m_Freq = freq, m_Speed = speed, m_Duration = duration, m_Radius = radius, m_Delay = delay;
            public Color m_WaveColor = Color.White;
        }

        public void EmitGrenadeExplosionWave(Vector2 normScreenPos, S_WaveParams waveParams) => throw new NotImplementedException();
    }

    public class QarnRadialBlur : Component
    {
        public static void StartAnimation(Curve curve, float time, float disableTime, Place? target, Vector2 center) => throw new NotImplementedException();
    }

    public class LineRendererTarget : Component
    {
        public void SetTarget(SceneObject target) => throw new NotImplementedException();
    }

    public class MatFloatScaleByCurve : Component
    {
        public float TotalTime;
    }

    public class UIFollowTarget : Component
    {
        public Place? target;
    }
}
