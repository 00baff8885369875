using System.Numerics;

namespace Clankdown.Game;

/// <content>The cards, and how the tutorial uses them.</content>
public sealed partial class EditTeamScreen
{
    /// <summary>For the lesson: where the new robot's card is, and where it belongs.</summary>
    public (Vector3 Card, Vector3 Place)? WayIntoTeam =>
        _shelf.List.Node.Children.FirstOrDefault() is { } card ? (card.World, _shelf.Slots[1].Node.World) : null;

    /// <summary>Locks the cards, because the next lesson is to leave the screen.</summary>
    public void DeactiveColliders()
    {
        foreach (Grid grid in (ReadOnlySpan<Grid>)[_shelf.List, .. _shelf.Slots])
            SetTouchable(grid.Node.Children.FirstOrDefault(), false);
    }

    void PopulateListAndSlot()
    {
        _shelf.Clear();
        List<PlayerRobotCardInfo> team = Garage.Instance.Team;
        foreach (eRobotCardName robot in Saved.OwnedRobotCardNameList.Except(team.Select(card => card.m_eRobotName)))
            AddToList(robot);
        if (ThisMenu.MayGoAnywhere)
            _shelf.Close(Texts.Of("get_more_cards_text"), GetMoreRobotCards);
        _shelf.List.Reposition();

        foreach ((PlayerRobotCardInfo robot, Grid slot) in team.Zip(_shelf.Slots))
        {
            RobotCardHandler? card = CardMaker.OwnRobotCard(robot.m_eRobotName, slot.Node, eCardType.Collection);
            SetTouchable(_shelf.Loosen(card, Lift.Any)?.Node, ThisMenu.MayGoAnywhere);
        }
        ShowSynergy();
    }

    void AddToList(eRobotCardName robot) =>
        _shelf.Loosen(CardMaker.OwnRobotCard(robot, _shelf.List.Node, eCardType.Collection), UIDragDropItemCard.FromList);

    /// <summary>Called when logging in has given the player a robot.</summary>
    void Refill()
    {
        SaveTeam();
        PopulateListAndSlot();
    }

    void ResetPosition()
    {
        _shelf.ScrollTo($"{scrollToRobot}");
        scrollToRobot = eRobotCardName.none;
    }

    /// <summary>In the lesson, pressing a robot is enough to put it into the slot that the hand points to.</summary>
    void PutIntoTeam(eRobotCardName robot)
    {
        if (_shelf.List.Node.Children.FirstOrDefault(card => card.Name == $"{robot}") is not { } chosen)
            return;

        Node place = _shelf.Slots[1].Node;
        place.Children.FirstOrDefault()?.Get<UIDragDropItemCard>()?.UpdateParent(_shelf.List.Node);
        chosen.Get<UIDragDropItemCard>()?.UpdateParent(place);
        _shelf.List.Reposition();
        ShowSynergy();
        MenuLesson.Did(Lesson.PutRobotIntoTeam);
    }

    static void SetTouchable(Node? card, bool isTouchable) => card?.Get<HitBox>()?.Enabled = isTouchable;
}
