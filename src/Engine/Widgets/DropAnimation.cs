using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Lets a thing glide from where it was dropped to its new place, even if a grid moves that place meanwhile.</summary>
sealed class DropAnimation : Component
{
    const float Left = 0.72f;                              // share of the distance that remains after each step
    const float Near = 0.5f;

    Vector3 _rest, _shown, _away;

    /// <summary>Moves the node, which already has its new place, back to where it was last seen.</summary>
    public static void Begin(Node node, Vector3 from)
    {
        node.Get<DropAnimation>()?.Remove();
        DropAnimation landing = node.Add<DropAnimation>();
        landing._rest = node.Position;
        node.World = from;
        landing._shown = node.Position;
        landing._away = landing._shown - landing._rest;
    }

    protected internal override void OnLateStep()
    {
        if (Node.Position != _shown)
            _rest = Node.Position;
        _away *= Left;
        bool isThere = _away.Length() < Near;
        Node.Position = _shown = isThere ? _rest : _rest + _away;
        if (isThere)
            Remove();
    }
}
