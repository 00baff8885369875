/*
 * Shows one challenge with its completion mark and reward progress, and runs the given action when
 * pressed. Fill must come before ShowSelection, which compares the challenge kept here with the
 * selected one.
 */
namespace Clankdown.Game;

/// <summary>A challenge in the list: with the player's progress.</summary>
public sealed class ChallengeRow : Component
{
    CChallenge _challenge = null!;
    Action _chosen = null!;

    Node Item => Node["challenge_item_bg"];

    public void ShowSelection(CChallenge selected) => Item["selected"].On = _challenge == selected;

    public void Fill(CChallenge challenge, Action chosen)
    {
        _challenge = challenge;
        _chosen = chosen;
        Item.Find<Label>("challenge_name").Text = challenge.GetChallengeNameText();
        Item["completed"].On = challenge.IsWon;

        int won = challenge.RewardsWon;
        int rewards = challenge.GetRewardsCount();
        Slider progress = Item.Find<Slider>("challenge_progress");
        // The cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0.
        progress.Value = (float)won / rewards;
        progress.Node.Find<Label>("outofval").Text = $"{won}/{rewards}";
    }

    [Press("challenge_item_bg")] void Choose() => _chosen();
}
