using System.Numerics;

namespace Clankdown.Game;

/// <summary>Three hands that point at three robots in the shop, one after the other.</summary>
public sealed class StoreHand : Component
{
    const string Name = "HandAnim";

    Node[] _hands = [];

    protected override void OnCreate() => _hands = [.. Enumerable.Range(0, 3).Select(i => Node.Search($"{Name}{i}")).OfType<Node>()];

    protected override void OnEnable() => Hear(HandAnimation.Ended, ShowNext);

    /// <summary>Shows them at these positions.</summary>
    public void TapAt(IEnumerable<Vector3> places)
    {
        foreach ((Node hand, Vector3 place) in _hands.Zip(places))
            hand.World = place;
        Node.On = true;
        Show(0);
    }

    /// <summary>Shows one of the hands. It hides itself after its taps.</summary>
    public void Show(int place)
    {
        foreach ((int i, Node hand) in _hands.Index())
            hand.On = hand.Children.First().On = i == place;
    }

    void ShowNext(string finished)
    {
        int at = Array.FindIndex(_hands, hand => hand.Name == finished);
        if (at >= 0)
            Show((at + 1) % _hands.Length);
    }
}
