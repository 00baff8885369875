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

    static Categories Catalogue => Categories.Instance;

    /// <summary>Chooses the next fight to win, or the first if all have been won.</summary>
    public static void ChooseNext() =>
        Catalogue.m_iCurrentSelectedFight = Math.Max(0, ChallengePrefs.FightIndexNeedToWin(Catalogue.GetActiveChallengeData()!.m_skey));

    /// <summary>Returns false if there is no further fight in this direction.</summary>
    public bool Move(int way)
    {
        int fight = Catalogue.m_iCurrentSelectedFight + way;
        if (fight < 0 || fight > Last())
            return false;

        Catalogue.m_iCurrentSelectedFight = fight;
        Show();
        return true;
    }

    public void Show()
    {
        UpdateArrowButtons();
        _number.Text = $"{Texts.Of("fight_text")} {Catalogue.m_iCurrentSelectedFight + 1}/{Catalogue.GetActiveChallengeData()!.NoOfFights()}";
    }

    void UpdateArrowButtons()
    {
        _left.Enabled = Catalogue.m_iCurrentSelectedFight > 0;
        _right.Enabled = Catalogue.m_iCurrentSelectedFight < Last();
    }

    static int Last()
    {
        CChallenge challenge = Catalogue.GetActiveChallengeData()!;
        int next = ChallengePrefs.FightIndexNeedToWin(challenge.m_skey);
        return next < 0 ? challenge.NoOfFights() - 1 : next;
    }
}
