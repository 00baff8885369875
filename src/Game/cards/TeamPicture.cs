namespace Clankdown.Game;

/// <summary>On a row of three pictures: whom the player sends into the ring.</summary>
public sealed class TeamPicture : Component
{
    protected override void OnEnable()
    {
        foreach ((Node place, eRobotCardName robot) in Node.Children.Zip(PlayerGameData.Instance.m_PlayerRobotTeam))
            place.Get<Sprite>()!.Name = $"large-{robot}";
    }
}
