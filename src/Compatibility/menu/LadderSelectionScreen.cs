namespace Clankdown.Compatibility;

/// <summary>A plain map of all ladders without locks. No menu leads here; a layout may show it.</summary>
public sealed class LadderSelectionScreen : BaseScreen, IScreen
{
    const int Maps = 6, Ladders = 7, Strength = 15;

    public override void GetAllHandler()
    {
        for (int map = 1; map <= Maps; map++)
            for (int ladder = 1; ladder <= Ladders; ladder++)
                if (Node.Find($"Center/ScrollView/Grid/tier_map{map}/ladder_btn{ladder}")?.Get<Button>() is { } button)
                    (button.Index, button.Pressed) = (ladder - 1, LadderBtnPressed);
    }

    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        Node.On = true;
        int tier = GameProgressionController.Instance.CurrentTierNumber;
        float pitch = Node.Find<Grid>("Center/ScrollView/Grid").Cell.X;
        Node.Find<ScrollView>("Center/ScrollView").SpringTo(new(-pitch * tier, 0, 0), Strength);
        Node.Find<Label>("Top/Label").Text = $" LADDER SELECTION  - {(eTiers)tier}";
    }

    public override void BackButtonPressed() { }

    void LadderBtnPressed(Node button)
    {
        GameProgressionController career = GameProgressionController.Instance;
        career.LoadTierData(career.CurrentTierNumber);
        career.UpdateCurrentLadderData(button.Own<Button>().Index);
        m_MainMenuController.PushScreen(MenuScreenNames.PREFIGHT_SCREEN);
    }
}
