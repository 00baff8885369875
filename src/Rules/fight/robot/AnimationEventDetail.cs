namespace Clankdown.Rules;

/// <summary>An animation event of a clip: the handler's name, its argument and the frame.</summary>
public sealed class AnimationEventDetail(string eventName, string param, int frame)
{
    public string eventName = eventName;
    public string param = param;

    /// <summary>The time of the event, in seconds of the clip.</summary>
    public float eventTime = frame / FrameData.FramesPerSecond;
}
