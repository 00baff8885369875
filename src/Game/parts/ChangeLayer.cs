namespace Clankdown.Game;

/// <summary>Puts all below it on a layer whenever it appears, whatever was added meanwhile.</summary>
public sealed class ChangeLayer : Component
{
    public string strLayerName { get; set; } = "";

    protected override void OnEnable() => Utility.ChangeLayer(Node, strLayerName);
}
