namespace Clankdown.Game;

/// <summary>Two arrows around "Fight 2/3", which go through the fights of a challenge, up to the first that has not been passed.</summary>
sealed class FightChooser
{
    readonly Button _left, _right;
    readonly Label _number;

    public FightChooser(Node node) => (_left, _right, _number) = (node.Find<Button>("Left"), node.Find<Button>("Right"), node.Find<Label>("fight_no"));

    static Categories Catalogue => Categories.Instance;

    /// <summary>The next fight to win; after the last one it starts again.</summary>
    public static void ChooseNext() =>
        Catalogue.m_iCurrentSelectedFight = Math.Max(0, ChallengePrefs.FightIndexNeedToWin(Catalogue.GetActiveChallengeData()!.m_skey));

    /// <summary>False at either end.</summary>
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

    void UpdateArrowButtons() =>
        (_left.Enabled, _right.Enabled) = (Catalogue.m_iCurrentSelectedFight > 0, Catalogue.m_iCurrentSelectedFight < Last());

    static int Last()
    {
        CChallenge challenge = Catalogue.GetActiveChallengeData()!;
        int next = ChallengePrefs.FightIndexNeedToWin(challenge.m_skey);
        return next < 0 ? challenge.NoOfFights() - 1 : next;
    }
}
