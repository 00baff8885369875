namespace Clankdown.Rules;

/// <summary>What one clip calls on its way.</summary>
public sealed class AnimationEventList
{
    public List<AnimationEventDetail> list = [];
}
