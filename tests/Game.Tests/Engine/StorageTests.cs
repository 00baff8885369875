using System.Runtime.ExceptionServices;
using System.Security.Cryptography;
using System.Text;

namespace Clankdown.Tests;

public sealed class StorageTests : EngineTest
{
    string Settings => Path.Combine(Host.Folder, "settings.txt");

    [Fact]
    public void A_key_has_one_value_and_reads_as_absent_for_another_kind()
    {
        Prefs.Set("k", 5);
        Prefs.Set("k", "x");
        Assert.Equal((7, "x", true), (Prefs.GetInt("k", 7), Prefs.GetText("k"), Prefs.Has("k")));
        Prefs.Delete("k");
        Assert.False(Prefs.Has("k"));
    }

    [Fact]
    public void All_kinds_come_back_as_they_were()
    {
        string[] texts = ["", "a\tb\\n\r\n\\", "Größe = 機器人", "0"];
        Prefs.Set("int", int.MinValue);
        Prefs.Set("long", long.MaxValue);
        Prefs.Set("float", 0.1f);
        for (int i = 0; i < texts.Length; i++)
            Prefs.Set($"text\t{i}\n", texts[i]);
        Prefs.CatchUp();

        using App next = new(new HeadlessHost { Folder = Host.Folder });
        Assert.Equal((int.MinValue, long.MaxValue, 0.1f), (Prefs.GetInt("int"), Prefs.GetLong("long"), Prefs.GetFloat("float")));
        Assert.Equal(texts, texts.Select((_, i) => Prefs.GetText($"text\t{i}\n", "absent")));
        Assert.Null(Prefs.Lost);
    }

    [Fact]
    public void All_changes_of_a_step_are_written_together_at_its_end()
    {
        Save("a", 1);
        byte[] before = File.ReadAllBytes(Settings);
        Prefs.Set("b", 2);
        Prefs.Set("c", 3);
        Assert.Equal(before, File.ReadAllBytes(Settings));

        App.Step();
        Prefs.CatchUp();
        Assert.Contains("\tc\t3", File.ReadAllText(Settings));
        Assert.Equal(before, File.ReadAllBytes(Settings + ".old"));
    }

    [Fact]
    public void A_file_cut_anywhere_or_with_any_byte_changed_gives_the_one_before()
    {
        Save("fights", 1);
        byte[] before = File.ReadAllBytes(Settings);
        Save("fights", 2);
        byte[] whole = File.ReadAllBytes(Settings);
        IEnumerable<byte[]> cut = Enumerable.Range(0, whole.Length).Select(length => whole[..length]);
        IEnumerable<byte[]> changed = Enumerable.Range(0, whole.Length)
            .Select(place => whole.Select((b, i) => i == place ? (byte)(b ^ 1 << i % 8) : b).ToArray());
        foreach (byte[] damaged in cut.Concat(changed))
        {
            string folder = Directory.CreateDirectory(Path.Combine(Host.Folder, Path.GetRandomFileName())).FullName,
                file = Path.Combine(folder, "settings.txt");
            File.WriteAllBytes(file, damaged);
            File.WriteAllBytes(file + ".old", before);
            HeadlessHost host = new() { Folder = folder };
            using App next = new(host);
            Assert.Equal(1, Prefs.GetInt("fights"));
            Assert.Contains("settings.txt is damaged", Assert.Single(host.Errors));
            Assert.Equal(damaged, File.ReadAllBytes(file + ".damaged"));

            Save("fights", 3);     // the good one before must not make room for the damaged one
            Assert.Equal(before, File.ReadAllBytes(file + ".old"));
        }
    }

    [Fact]
    public void Lines_that_somebody_wrote_wrongly_by_hand_are_passed_over()
    {
        byte[] lines = Encoding.UTF8.GetBytes("int\tfights\tnone\nlong\tday\t99999999999999999999\nfloat\tvolume\tloud\nint\tlost\nint\twon\t2\ntext\tname\tWren\\\n");
        File.WriteAllBytes(Settings, [.. Encoding.UTF8.GetBytes($"Clankdown settings 1 {Convert.ToHexString(SHA256.HashData(lines))}\n"), .. lines]);
        using App next = new(Host);
        Assert.Equal((7, 7, 2, "Wren\\"), (Prefs.GetInt("fights", 7), Prefs.GetLong("day", 7), Prefs.GetInt("won"), Prefs.GetText("name")));
        Assert.Empty(Host.Errors);
    }

    /// <summary>Some players keep their saves in a folder that their computers share.</summary>
    [Fact]
    public void A_link_in_the_place_of_the_file_stays()
    {
        string shared = Path.Combine(Directory.CreateDirectory(Path.Combine(Host.Folder, "shared")).FullName, "mine.txt");
        File.CreateSymbolicLink(Settings, shared);
        Save("a", 1);
        Save("a", 2);
        File.WriteAllText(shared, "x");
        using App next = new(new HeadlessHost { Folder = Host.Folder });
        Assert.Equal((1, true), (Prefs.GetInt("a"), Prefs.IsOlder));

        Save("a", 3);
        Assert.Equal(shared, new FileInfo(Settings).LinkTarget);
        Assert.Contains("\ta\t3", File.ReadAllText(shared));
        Assert.Equal("x", File.ReadAllText(shared + ".damaged"));
    }

    [Fact]
    public void Damaged_beyond_reading_is_said_and_all_is_kept()
    {
        File.WriteAllText(Settings, "x");
        File.WriteAllText(Settings + ".old", "y");
        ExpectedErrors.Add("is damaged");
        Assert.Equal("settings.txt.damaged", Prefs.Lost);
        Assert.Equal("x", File.ReadAllText(Settings + ".damaged"));
        Assert.Equal("y", File.ReadAllText(Settings + ".old.damaged"));
    }

    /// <summary>By a virus scanner, or by a program that keeps copies.</summary>
    [Fact]
    public void A_file_that_somebody_holds_for_a_moment_is_waited_for()
    {
        Save("a", 1);
        Save("a", 2);
        using FileStream held = new(Settings, FileMode.Open, FileAccess.Read, FileShare.None);
        int reader = Environment.CurrentManagedThreadId;
        AppDomain.CurrentDomain.FirstChanceException += LetGo;
        using App next = new(new HeadlessHost { Folder = Host.Folder });
        Assert.Equal((2, false), (Prefs.GetInt("a"), Prefs.IsOlder));
        AppDomain.CurrentDomain.FirstChanceException -= LetGo;
        Assert.False(held.CanRead, "Nobody has tried while it was held.");

        void LetGo(object? process, FirstChanceExceptionEventArgs refused)
        {
            if (refused.Exception is IOException && Environment.CurrentManagedThreadId == reader)
                held.Dispose();
        }
    }

    [Fact]
    public void What_can_be_neither_read_nor_renamed_is_not_written_over()
    {
        File.WriteAllText(Settings, "x");
        string obstacle = Directory.CreateDirectory(Settings + ".damaged").FullName;
        ExpectedErrors.AddRange(["neither read nor renamed", "could not be written"]);
        Save("a", 1);
        Assert.Equal(("settings.txt", "x"), (Prefs.Lost, File.ReadAllText(Settings)));

        Directory.Delete(obstacle);
        Assert.True(Prefs.CatchUp());
        Assert.Equal(("settings.txt.damaged", "x"), (Prefs.Lost, File.ReadAllText(Settings + ".damaged")));
        Assert.Contains("\ta\t1", File.ReadAllText(Settings));
    }

    [Fact]
    public void What_a_disk_refuses_is_written_once_it_takes_it()
    {
        ExpectedErrors.Add("could not be written");
        string obstacle = Directory.CreateDirectory(Settings + ".new").FullName;
        Prefs.Set("a", 1);
        Assert.Equal((1, false), (Prefs.GetInt("a"), Prefs.CatchUp()));
        Directory.Delete(obstacle);
        Assert.True(Prefs.CatchUp());
        Assert.Contains("\ta\t1", File.ReadAllText(Settings));

        Directory.CreateDirectory(obstacle);
        Save("a", 2);
        Directory.Delete(obstacle);
        App.Dispose();          // the player leaves before the next try
        Assert.Contains("\ta\t2", File.ReadAllText(Settings));
    }

    [Fact]
    public void Killed_at_any_moment_a_save_leaves_the_old_or_the_new_state()
    {
        Random random = new(1);
        int kills = Amount.Of(sample: 8, full: 200);
        for (int i = 0; i < kills; i++)
        {
            using Saver saver = new(nameof(Saver.SaveForever), Host.Folder);
            Thread.Sleep(random.Next(40));
            saver.Kill();
            HeadlessHost host = new() { Folder = Host.Folder };
            using App next = new(host);
            Assert.Equal(Prefs.GetInt("first"), Prefs.GetInt("last"));
            Assert.InRange(Prefs.GetInt("last"), saver.Saved, saver.Saved + 1);
            Assert.Empty(host.Errors);
            Assert.False(Prefs.IsOlder);
        }
    }

    [Fact]
    public void What_cannot_be_kept_leaves_no_unfinished_file()
    {
        string path = Path.Combine(Host.Folder, "cache", "sound");
        Directory.CreateDirectory(path);        // a folder stands in its place
        CacheFile.Write(path, [1, 2, 3]);
        Assert.Contains(Host.Lines, line => line.Text.Contains("cannot be kept"));
        Assert.Equal([path], Directory.EnumerateFileSystemEntries(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public void SafeFile_gives_what_was_written_last()
    {
        string path = Path.Combine(Host.Folder, "new folder", "file");
        Assert.Null(SafeFile.Read(path, _ => true));
        SafeFile.Write(path, "one"u8);
        SafeFile.Write(path, "two"u8);
        Assert.Equal("two", Encoding.UTF8.GetString(SafeFile.Read(path, _ => true)!));
    }

    static void Save(string key, int value)
    {
        Prefs.Set(key, value);
        Prefs.CatchUp();
    }
}
