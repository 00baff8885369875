/*
 * Shows the prize robot of the selected challenge's group twice: small in the panel and large in a
 * pop-up. PopulateReward empties and refills both places for each selection. A press on the small
 * card plays the pop-up forwards, and PopUpClosed plays it back. FindPrize must run first, as it
 * finds the nodes and hides the background.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>The robot that is the prize of a whole group: small beside the challenge, large when pressed.</content>
public sealed partial class ChallengeSelectionScreen
{
    const float SecondsToClose = 0.3f;

    /// <summary>The heights of the two lines of text: both below the small picture, but above and below the large one.</summary>
    const float SmallTitle = -58, SmallName = -86, LargeTitle = 265, LargeName = -272;

    static readonly Vector4 Green = new(0, 0.796f, 0.439f, 1);

    Node _prize = null!, _largePrize = null!, _popUp = null!, _popUpBack = null!;


    /// <summary>
    /// The background's state doubles as the sign that the pop-up is open.
    /// </summary>
    protected override Action? Dismiss => _popUpBack.On ? PopUpClosed : null;

    void FindPrize()
    {
        _prize = m_Topleft["RewardGo"];
        _popUp = m_Center["Popup"];
        _largePrize = _popUp["RewardGoPopup"];
        _popUpBack = _popUp["popupBg"];
        _popUpBack.On = false;
    }

    void PopulateReward()
    {
        // Without this, the cards and texts of the previous selection would remain under the new
        // ones.
        UnPopulateReward();
        eRobotCardName robot = Challenge.Category.GetRewardForGroup(Challenge.m_iGroup);
        if (robot == eRobotCardName.none)
        {
            Content.Make("Prefabs/empty_placeholder_Card", _prize);
            return;
        }
        // If there is no card or no button on it, the assignment is skipped.
        CardMaker.BasicRobotCard(robot, _prize, eCardType.POPUP, onlyRobotImage: true)?.Node.Get<Button>()?.Pressed = _ => OnRewardClick();
        BigPrize.Show(robot, _largePrize);
        string title = Texts.Of("mega_reward_text"), name = Texts.Of($"{robot}_name");
        Write("card_text", _prize, title, SmallTitle, Green);
        Write("card_text", _prize, name, SmallName);
        Write("card_big_text", _largePrize, title, LargeTitle, Green);
        Write("card_big_text", _largePrize, name, LargeName);
    }

    void UnPopulateReward()
    {
        _prize.Clear();
        _largePrize.Clear();
    }

    static void Write(string template, Node parent, string text, float height, Vector4? color = null)
    {
        Label label = Content.MakePart($"Prefabs/Challenges/{template}", parent).Own<Label>();
        label.Text = text;
        // Without a given colour the label keeps the one from its template.
        label.Color = color ?? label.Color;
        label.Node.Position = Vector3.UnitY * height;
    }

    void OnRewardClick()
    {
        _popUpBack.On = true;
        _popUp.Own<PlayTween>().Play(true);
    }

    [Press("popupBg")]
    void PopUpClosed()
    {
        _popUp.Own<PlayTween>().Play(false);
        // The background goes only after the 0.3 seconds left for the closing animation.
        After(SecondsToClose, () => _popUpBack.On = false);
    }
}
