namespace Clankdown.Game;

/// <summary>Two arrows around "Fight 2/3", to choose a fight of a challenge. The first fight that has not been won is the last to choose from.</summary>
sealed class FightChooser
{
    readonly Button _left, _right;
    readonly Label _number;
    readonly Action? _chosen;

    /// <param name="chosen">Called when the player has chosen another fight.</param>
    public FightChooser(Node node, Action? chosen = null)
    {
        _left = node.Find<Button>("Left");
        _right = node.Find<Button>("Right");
        _number = node.Find<Label>("fight_no");
        _chosen = chosen;
        _left.Pressed = _ => Choose(Fight.Number - 1);
        _right.Pressed = _ => Choose(Fight.Number + 1);
    }

    static CFight Fight => Categories.Instance.Selected!;

    public void Show()
    {
        _left.Enabled = Fight.Number > 0;
        _right.Enabled = Fight.Number < Last();
        _number.Text = $"{Texts.Of("fight_text")} {Fight.Number + 1}/{Fight.Challenge.NoOfFights()}";
    }

    void Choose(int fight)
    {
        Categories.Instance.Selected = Fight.Challenge.m_fights[fight];
        Show();
        _chosen?.Invoke();
    }

    static int Last()
    {
        int next = ChallengePrefs.FightIndexNeedToWin(Fight.Challenge.m_skey);
        return next < 0 ? Fight.Challenge.NoOfFights() - 1 : next;
    }
}
