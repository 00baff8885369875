namespace Clankdown.Game;

/// <summary>The lights over the city: of the nine works, those that the player has won shine again.</summary>
public sealed class CityLights : Component
{
    protected override void OnEnable()
    {
        for (int works = 0; works < Node.Children.Count; works++)
            Node.Children[works].On = works <= PlayerGameData.Instance.m_MaxTierCompleted;
    }
}
