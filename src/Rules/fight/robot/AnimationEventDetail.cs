namespace Clankdown.Rules;

/// <summary>One thing that a clip calls on its way: the handler's name, its argument and the frame.</summary>
public sealed class AnimationEventDetail(string eventName, string param, int frame)
{
    public string eventName = eventName;
    public string param = param;

    /// <summary>When the event happens, in seconds of the clip.</summary>
    public float eventTime = frame / FrameData.FramesPerSecond;
}
