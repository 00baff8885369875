namespace Clankdown.Game;

/// <summary>Three hands over three robots in the shop take turns.</summary>
public sealed class StoreHand : Component
{
    const string Name = "HandAnim";

    Node[] HandAnim = [];

    protected override void OnCreate() => HandAnim = [.. Enumerable.Range(0, 3).Select(i => Node.Find($"{Name}{i}")).OfType<Node>()];

    protected override void OnEnable() => Hear(() => ref HandAnimation.AnimationOver, ShowNext);

    void ShowNext(string finished)
    {
        int at = Array.FindIndex(HandAnim, hand => hand.Name == finished);
        if (at < 0)
            return;

        foreach ((int i, Node hand) in HandAnim.Index())
            hand.On = i == (at + 1) % HandAnim.Length;
    }
}
