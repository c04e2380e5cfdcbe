// As much of these classes as fighters use; each moves to a file of its own.
#pragma warning disable IDE0060
namespace Game
{
    public class ProjectorShadow : Singleton<ProjectorShadow>
    {
        public void SetTarget(Place target) => throw new NotImplementedException();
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
