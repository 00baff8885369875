using System.Numerics;

namespace Clankdown.Game;

/// <summary>A ladder in the row of its works: where it is fought, what it pays, and the player's progress.</summary>
sealed class LadderCard(Node card)
{
    static readonly Vector4 Night = new(0.28f, 0.32f, 0.62f, 1);

    public void Fill(CareerPlace ladder, Action<CareerPlace> pressed)
    {
        bool isBoss = ladder.IsOnLastLadder;
        eArena arena = ladder.LadderInfo.m_eArena;
        card.Name = ((eLadders)ladder.Ladder).ToString();
        card.Find<Label>("Circuit_Name").Term = isBoss ? "boss_fight_text" : arena.ToString();
        string reward = Texts.Of(Career.IsLadderWon(ladder) ? "ui_ladder_repeated" : "reward_text");
        card.Find<Label>("Reward_value_txt").Text = Texts.Say($"ui_labelled|{reward}|{Currency.PlainDigiPoints(Career.FightAt(ladder).CoinsOfLadder)}");
        card.Find<Sprite>("MainImage").Name = isBoss ? $"tier_0{ladder.Works + 1}" : arena.ToString();
        card.Find<Sprite>("MainImage").Color = Arenas.IsDark(ladder) ? Night : Vector4.One;
        card.Find<Button>("MainImage").Pressed = _ => pressed(ladder);
        TakePresses(card["MainImage"], card["card_frame"]);
        card.Search("number")?.Own<Label>().Text = $"{ladder.Ladder + 1}";
        ShowState(ladder);
    }

    /// <summary>The whole card can be pressed, not only its picture.</summary>
    static void TakePresses(Node picture, Node frame)
    {
        HitBox box = picture.Own<HitBox>();
        box.Size = frame.Own<Sprite>().Size;
        box.Center = new(frame.Position.X - picture.Position.X, frame.Position.Y - picture.Position.Y);
    }

    void ShowState(CareerPlace ladder)
    {
        bool isPlayed = ladder == Career.Playing.LadderStart;
        card.Find<Button>("MainImage").IsNext = isPlayed;
        Show("GreenButton", Career.IsLadderWon(ladder));
        Show("LockedButton", ladder > Career.Reached);
        Show("circuit_selection", isPlayed);
        Show("OngoingButton", isPlayed);
        Show("Circuit_Fight_No", isPlayed);
        card.Find<Label>("Circuit_Fight_No").Text = $"{Career.Playing.Fight} / {ladder.LadderInfo.m_iNoOfFights}";
        if (!ladder.IsOnLastLadder)
            card.Find<Sprite>("card_frame").Name = isPlayed ? "gold" : "silver";
    }

    void Show(string part, bool isShown) => card[part].On = isShown;
}
