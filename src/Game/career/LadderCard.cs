using System.Numerics;

namespace Clankdown.Game;

/// <summary>A ladder in the row of its works: where it is fought, what it pays, and the player's progress.</summary>
sealed class LadderCard(Node card)
{
    static readonly Vector4 Night = new(0.28f, 0.32f, 0.62f, 1);

    static PlayerGameData Saved => PlayerGameData.Instance;

    public void Fill(int tier, int ladder, bool isBoss, Action<Node> pressed)
    {
        eArena arena = TierDataLoader.GetLadder(tier, ladder).m_eArena;
        card.Name = ((eLadders)ladder).ToString();
        card.Find<Label>("Circuit_Name").Term = isBoss ? "boss_fight_text" : arena.ToString();
        card.Find<Label>("Reward_value_txt").Text = Currency.PlainDigiPoints(GameCalculation.Instance.CoinsOfLadder(tier, ladder));
        card.Find<Sprite>("MainImage").Name = isBoss ? $"tier_0{tier + 1}" : arena.ToString();
        card.Find<Sprite>("MainImage").Color = !isBoss && CareerPlace.IsDark(tier, ladder) ? Night : Vector4.One;
        card.Find<Button>("MainImage").Pressed = _ => pressed(card);
        TakePresses(card["MainImage"], card["card_frame"]);
        card.Find("number")?.Own<Label>().Text = $"{ladder + 1}";
        ShowState(tier, ladder, isBoss);
    }

    /// <summary>The whole card can be pressed, not only its picture.</summary>
    static void TakePresses(Node picture, Node frame)
    {
        HitBox box = picture.Own<HitBox>();
        box.Size = frame.Own<Sprite>().Size;
        box.Center = new(frame.Position.X - picture.Position.X, frame.Position.Y - picture.Position.Y);
    }

    void ShowState(int tier, int ladder, bool isBoss)
    {
        bool isDone = CareerPlace.IsDone(tier, ladder);
        bool isOpen = ladder == Saved.m_UnlockedLadder && tier == Saved.m_UnlockedTier;
        bool isPlayed = tier == Saved.m_PlayingTier && ladder == Saved.m_PlayingLadder;
        card.Find<Button>("MainImage").IsNext = isPlayed;
        Show("GreenButton", isDone);
        Show("LockedButton", !isDone && !isOpen);
        Show("OverlayBg", false);
        Show("circuit_selection", isPlayed);
        Show("OngoingButton", isPlayed);
        Show("Circuit_Fight_No", isPlayed);
        card.Find<Label>("Circuit_Fight_No").Text = $"{Saved.m_CurrentFight} / {TierDataLoader.GetLadder(tier, ladder).m_iNoOfFights}";
        if (!isBoss)
            card.Find<Sprite>("card_frame").Name = isPlayed ? "gold" : "silver";
    }

    void Show(string part, bool isShown) => card[part].On = isShown;
}
