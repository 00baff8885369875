namespace Clankdown.Game;

/// <summary>Two arrows around "Fight 2/3", to choose a fight of a challenge. The first fight that has not been won is the last to choose from.</summary>
sealed class FightChooser
{
    readonly Button _left, _right;
    readonly Label _number;

    public FightChooser(Node node)
    {
        _left = node.Find<Button>("Left");
        _right = node.Find<Button>("Right");
        _number = node.Find<Label>("fight_no");
    }

    static CFight Fight => Categories.Instance.Selected!;

    /// <summary>Returns false if there is no further fight in this direction.</summary>
    public bool Move(int way)
    {
        int fight = Fight.Number + way;
        if (fight < 0 || fight > Last())
            return false;

        Categories.Instance.Selected = Fight.Challenge.m_fights[fight];
        Show();
        return true;
    }

    public void Show()
    {
        UpdateArrowButtons();
        _number.Text = $"{Texts.Of("fight_text")} {Fight.Number + 1}/{Fight.Challenge.NoOfFights()}";
    }

    void UpdateArrowButtons()
    {
        _left.Enabled = Fight.Number > 0;
        _right.Enabled = Fight.Number < Last();
    }

    static int Last()
    {
        int next = ChallengePrefs.FightIndexNeedToWin(Fight.Challenge.m_skey);
        return next < 0 ? Fight.Challenge.NoOfFights() - 1 : next;
    }
}
