namespace Clankdown.Game;

/// <summary>A row of three pictures: the robots that the player sends into the ring.</summary>
public sealed class TeamPicture : Component
{
    protected override void OnEnable()
    {
        foreach ((Node place, eRobotCardName robot) in Node.Children.Zip(Saved.Game.m_PlayerRobotTeam))
            foreach (Sprite picture in place.All<Sprite>())
                picture.Name = $"large-{robot}";
    }
}
