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

    public override void ShowScreen(object? obj)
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

/// <summary>Base of plain panels that only appear and vanish.</summary>
public abstract class PopupMessageScreen : BaseScreen
{
    public string GetBackScreenName() => MenuScreenNames.NONE;
    public override void BackButtonPressed() { }
}

/// <summary>A panel without behaviour of its own.</summary>
public sealed class GenericPanelScreen : PopupMessageScreen, IScreen;

/// <summary>A panel that slides out and back.</summary>
public sealed class Scroll_Panel_Screen : PopupMessageScreen, IScreen
{
    TranslateItem? m_objScrollPanelTranslate;

    public override void GetAllHandler() => m_objScrollPanelTranslate = Node.All<TranslateItem>(off: true).FirstOrDefault();

    public void InvokeScrollPanelOUTTransition() => m_objScrollPanelTranslate?.InvokeFwdTransition();
    public void InvokeScrollPanelINTransition() => m_objScrollPanelTranslate?.InvokeBkTransition();
    public void ResetToHomePosition() => m_objScrollPanelTranslate?.ResetToHomePosition();
}

/// <summary>A panel that covers the menu while something loads.</summary>
public sealed class Loading_Screen : BaseScreen, IScreen
{
    public string GetBackScreenName() => MenuScreenNames.NONE;
    public override void BackButtonPressed() { }
}

/// <summary>A page for best scores that never came to show any.</summary>
public sealed class Leaderboardmanager : BaseScreen
{
    List<bool> _flags = [];

    public void SetFlags(List<bool> flags) => _flags = flags;
}

/// <summary>A film as a page of its own.</summary>
public sealed class GameVideo : BaseScreen;

/// <summary>The makers' sign before the title.</summary>
public sealed class LogoVideo : BaseScreen;

/// <summary>A menu from before this one.</summary>
public sealed class MainMenu : Component;

/// <summary>Marks something that belongs to the menu of challenges.</summary>
public sealed class CategoryController : Component;

/// <summary>The names of the makers, which stand among the settings today.</summary>
public sealed class CreditScroller : Component;

/// <summary>The place from which a screen was opened.</summary>
public sealed class CurrentScreenInfo
{
    public string m_PreviousScreen = "";
    public int index;
}
