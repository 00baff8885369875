namespace Clankdown.Compatibility;

/// <summary>Counts the total playing time.</summary>
public sealed class CustomRealTimer : FrameTimeBase
{
    const string Key = "Stats_TotalTimePlayedinSecsReal";
    const float SecondsBetweenSaves = 60;

    float _sinceSave;

    public static ref float m_realTimer => ref Attached.Value<float>();

    public static float getCustomRealTime => m_realTimer;

    public static void LoadTimeFromPref() => m_realTimer = CustomPlayerPref.GetFloat(Key);

    public void SaveTimeInPref()
    {
        CustomPlayerPref.SetFloat(Key, m_realTimer);
        _sinceSave = 0;
    }

    protected override void OnCreate() => Node.Survives = true;

    protected override void OnStart() => LoadTimeFromPref();

    protected override void OnStep()
    {
        base.OnStep();
        _sinceSave += deltaTime;
        m_realTimer += deltaTime;
        if (_sinceSave >= SecondsBetweenSaves)
            SaveTimeInPref();
    }

    protected override void OnPause(bool paused)
    {
        if (paused && _sinceSave > 0)
            SaveTimeInPref();
    }

    protected override void OnDestroy() => OnPause(true);
}

/// <summary>A component whose time goes on while the game is paused.</summary>
public abstract class FrameTimeBase : Component
{
    /// <summary>Delta time: game time, or real time while game time stands still.</summary>
    protected float deltaTime { get; private set; }

    protected override void OnStep() => deltaTime = Clock.Game.Scale == 0 ? Clock.Real.Step : Clock.Game.Step;
}
