namespace Clankdown.Game;

/// <summary>Puts its node and everything below on a layer when it is enabled.</summary>
public sealed class ChangeLayer : Component
{
    public string strLayerName { get; set; } = "";

    protected override void OnEnable() => Utility.ChangeLayer(Node, strLayerName);
}
