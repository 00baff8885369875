namespace Clankdown.Game;

/// <summary>The lights of the city. They are on in all works that the player has won.</summary>
public sealed class CityLights : Component
{
    protected override void OnEnable()
    {
        for (int works = 0; works < Node.Children.Count; works++)
            Node.Children[works].On = Career.IsWorksWon(works);
    }
}
