namespace Clankdown.Game;

/// <summary>Puts everything below it on a layer whenever it appears.</summary>
public sealed class ChangeLayer : Component
{
    public string strLayerName { get; set; } = "";

    protected override void OnEnable() => Utility.ChangeLayer(Node, strLayerName);
}
