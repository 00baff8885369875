/*
 * Checks the settings page: window size, volumes, switches, language, keys, help and the visitors'
 * book. The constructor opens the page, and most tests then work through its buttons and sliders,
 * found by name below Screen. A change is checked in two places, in the running game (Sounds,
 * Texts) and in what is stored for the next start (Stored, Prefs). The window tests use Host and
 * GameWindow directly, where Keep has to come before Restore.
 */
using System.Numerics;
using Clankdown.Bot;
using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class SettingTests : MenuTest
{
    /// <summary>
    /// Made anew at each use, so an assertion sees what has been stored, not the values of an
    /// object made earlier.
    /// </summary>
    static SettingData Stored => new();

    Node Screen => Menu.Screen<SettingScreen>().Node;

    public SettingTests()
    {
        MainMenuContoller.Open<SettingScreen>();
        Run(2);
    }

    [Theory]
    [InlineData(1111, 700, 1111, 700)]
    [InlineData(1920, 1043, 1280, 720)]     // a window that took the whole screen's width has no size of its own
    public void A_window_comes_back_as_large_as_the_player_has_made_it(int width, int height, int nextWidth, int nextHeight)
    {
        Host.Window = new(width, height);
        GameWindow.IsFullScreen = true;
        // In full screen the window is as large as the monitor when Keep is called, so the
        // player's size must have been remembered before.
        Host.Window = Host.Monitor;
        GameWindow.Keep();

        (Host.Window, Host.FullScreen) = (new(1280, 720), false);
        // FullScreen was set to false just before, so the true expected below can only come from
        // what Keep stored.
        GameWindow.Restore();
        Assert.Equal((new(nextWidth, nextHeight), true), (Host.Window, Host.FullScreen));
    }

    [Fact]
    public void On_a_small_screen_the_window_has_room()
    {
        Host.Monitor = Host.Window = new(1280, 720);
        GameWindow.Restore();
        // Each side is three quarters of the monitor: 1280 x 0.75 = 960 and 720 x 0.75 = 540.
        Assert.Equal(new(960, 540), Host.Window);
    }

    /// <summary>Also on pages that were made before, in the list of tasks, and in a notice that is just there.</summary>
    [Fact]
    public void After_a_change_of_language_nothing_speaks_the_old_one()
    {
        Veteran.Become();
        List<string> terms = [.. new DataFile("texts", ContentFolder.Shipped.Text("texts/English.csv")!).Rows.Select(row => row["key"])];
        // The result is not needed here. The visit makes the pages in English, so that the change
        // of language meets pages that exist already.
        Visit();
        HashSet<string> english = [.. terms.Select(Texts.Of)];
        // Lasts 99 seconds, so the notice is still there when the language changes and is read by
        // the second visit.
        DropDownNotification.Tell("achievement_unlocked_text", seconds: 99);
        Run(90);
        LanguageSetting.Choose(eLangauges.German);
        // Words that are the same in both languages are taken out, as they would look like English
        // left behind.
        english.ExceptWith(terms.Select(Texts.Of));
        Assert.Empty(Visit().Where(seen => english.Contains(seen.Text)).Distinct());

        List<(string Place, string Text)> Visit()
        {
            List<(string, string)> seen = [];
            foreach (Type page in MenuVisitor.Screens)
            {
                Menu.Open(page);
                Run(30);
                Read(page.Name);
            }
            MainMenuContoller.Open<ShopScreen>();
            QuestMenuController.Instance!.OpenQuestPanel();
            Run(90);
            Read("quests");
            QuestMenuController.Instance.ClosePanelOnBackKey();
            Run(90);
            return seen;

            void Read(string place)
            {
                // Takes labels whose centre is less than half a screen height from the middle;
                // those scrolled above or below are not read.
                seen.AddRange(App.Top.All<Label>().Where(label => MathF.Abs(label.Node.World.Y) < Engine.Screen.Height / 2).Select(label => (place, label.Text)));
                // Closes a pop-up that the page may have brought, so its texts are not read again
                // as part of the next place.
                PopUpController.Instance.ForceClose();
            }
        }
    }

    /// <summary>Every way out keeps what was changed.</summary>
    [Theory]
    [InlineData("Close")]
    [InlineData("button_back")]
    [InlineData("Escape")]
    [InlineData("the window")]
    public void Volumes_and_switches_hold_at_once_and_for_the_next_start(string wayOut)
    {
        bool showsDamage = Stored.ShowsDamage;
        Part<Slider>("SliderMusic").Value = 0.25f;
        Part<Slider>("SliderSfx").Value = 0.5f;
        Press("Damage");
        // The one slider for effects drives two buses, GameSFX and InGameSFX, so both must be at
        // 0.5.
        Assert.Equal((0.25f, 0.5f, 0.5f), (Sounds.Music.Volume, Sounds.Bus("GameSFX").Volume, Sounds.Bus("InGameSFX").Volume));

        if (wayOut == "Escape")
            Key(Engine.Key.Escape);
        else if (wayOut == "the window")
            Menu.Node.Destroy();
        else
            Press(wayOut);

        // Compared with the value read before the press, so the test holds whichever way the
        // damage switch stood at first.
        Assert.Equal((0.25f, 0.5f, !showsDamage), (Stored.MusicVolume, Stored.EffectsVolume, Stored.ShowsDamage));
    }

    [Fact]
    public void The_list_of_keys_ends_above_the_edge_of_its_panel()
    {
        Press("keys_button");
        Node list = Part<Grid>("rootKeys").Node;
        // Heights grow upwards, so a larger value means that the last key ends above the lower
        // edge of the panel.
        Assert.True(Bottom(list.Children[^1]) > Bottom(list.Parent!));

        // A node's position is its middle, so half the height of its layout box is taken off to
        // get the lower edge.
        static float Bottom(Node node) => node.World.Y - node.Own<LayoutBox>().Size.Y / 2;
    }

    [Fact]
    public void A_volume_follows_the_finger()
    {
        Node slider = Part<Slider>("SliderMusic").Node;
        // Waits until the slider can be pressed, because its box is read next and the touches are
        // aimed by it.
        Until(() => App.Input.CanPress(slider));
        (Vector2 low, Vector2 high) = slider.Own<HitBox>().Shown;
        foreach (float volume in (float[])[0.25f, 0.75f])
        {
            // Touches at a quarter and at three quarters of the slider's width, halfway up; the
            // volume may differ from that share by 0.02.
            Touch(float.Lerp(low.X, high.X, volume), (low.Y + high.Y) / 2);
            Assert.Equal(volume, Sounds.Music.Volume, 0.02f);
        }
    }

    [Fact]
    public void A_language_is_spoken_at_once_and_kept()
    {
        Press("2_language_button");
        Press("8");

        Assert.Equal(("Japanese", 8), (Texts.Language, Prefs.GetInt("CurrentLangauge")));
        // Leaves the list of languages and comes back, so the toggle is checked on a later visit
        // and not just after its press.
        Press("1_setting_button");
        Press("2_language_button");
        Assert.True(Screen["Language_root"].Find<Toggle>("8").IsOn);
    }

    /// <summary>
    /// A stored 0 means that no language was chosen yet: the locale decides, with English for one
    /// that is not offered, and the choice is told once. A stored 7 wins over the German locale,
    /// while 42 is no language and falls back to the locale. Neither of these two is told.
    /// </summary>
    [Theory]
    [InlineData("pt-BR", 0, eLangauges.Portuguese, 1)]
    [InlineData("nl-NL", 0, eLangauges.English, 1)]
    [InlineData("de-AT", 7, eLangauges.Korean, 0)]
    [InlineData("de-AT", 42, eLangauges.German, 0)]
    public void The_first_start_speaks_the_language_of_the_machine(string locale, int stored, eLangauges spoken, int told)
    {
        Host.Locale = locale;
        Prefs.Set("CurrentLangauge", stored);

        LanguageSetting.ChooseAtStart();

        Assert.Equal((spoken, $"{spoken}"), (LanguageSetting.Saved, Texts.Language));
        FileInfo events = new(Path.Combine(Host.Folder, "zembratoli/analytics.txt"));
        // The file may not exist when nothing was told, which counts as 0 lines.
        Assert.Equal(told, events.Exists ? File.ReadLines(events.FullName).Count(line => line.Contains($"Language_Select\t{spoken}")) : 0);
    }

    [Fact]
    public void Help_is_one_paragraph_below_the_other()
    {
        // Entries are parted by ~ and their kind from their content by a backquote. A semicolon
        // becomes a line break and double braces become single ones, while the entry of kind
        // nonsense gives no label.
        Texts.Replace("English", [("help_text1", "textinfo`one;two~imagesinfo`wren~textinfo`{{three}}~nonsense`four")]);

        Press("5_help_button");

        Node page = Screen["rootHelp"];
        Assert.Equal(["one\ntwo", "{three}"], page.All<Label>().Select(label => label.Text));
        Widget[] items = [.. page.Children.Select(item => item.Own<Widget>())];
        // The lower edge of each item must be the upper edge of the next, to two decimal places,
        // so there is neither gap nor overlap.
        foreach (var (upper, lower) in items.Zip(items.Skip(1)))
            Assert.Equal(upper.Node.Position.Y - upper.Size.Y / 2, lower.Node.Position.Y + lower.Size.Y / 2, 2);
    }

    [Fact]
    public void The_first_signature_in_the_visitors_book_brings_a_robot()
    {
        int before = eRobotCardName.duhh.Copies;
        Press("4_social_button");
        foreach (bool isNew in (bool[])[true, false, false])
        {
            Press("FaceBookButton");        // in, out, in
            Assert.Equal(isNew, PopUpController.Instance.Node.All<Label>().Any(label => label.Text.Contains(Texts.Of("fb_duhh_unlocked"))));
            PopUpController.Instance.ForceClose();
        }

        // Signing in twice has brought one copy only.
        Assert.Equal(before + 1, eRobotCardName.duhh.Copies);
        Assert.Equal((Texts.Of("logout_text"), false), (Part<Label>("LabelLogin").Text, Part<Label>("LabelGetFree").Node.On));
    }

    T Part<T>(string name) where T : Component => Screen.Find<T>(name);
}
