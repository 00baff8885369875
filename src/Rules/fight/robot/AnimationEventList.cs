namespace Clankdown.Rules;

/// <summary>The animation events of a clip.</summary>
public sealed class AnimationEventList
{
    public List<AnimationEventDetail> list = [];
}
