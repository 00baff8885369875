using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>Texts as older menus had them: a line each, "key~text~size".</summary>
public static class LanguageLines
{
    sealed class Data
    {
        public readonly Dictionary<string, MultiLangualObject> Lines = [];
    }

    extension(BaseScreen)
    {
        public static Dictionary<string, MultiLangualObject> m_lstMultiLangualData => App.State<Data>().Lines;

        /// <summary>A line that cannot be read, or says something again, is left out.</summary>
        public static void LoadLangDataFile(eLangauges language)
        {
            BaseScreen.m_lstMultiLangualData.Clear();
            foreach (string line in GameTable.OpenPackaged($"localization/{language}".ToLowerInvariant()).Lines.Select(line => line.Trim()))
            {
                string[] parts = line.Split('~');
                if (line.StartsWith('#') || parts.Length < 2)
                    continue;
                string text = parts[0] == "version" ? Utility.GetAPKVersion() : parts[1];
                if (float.TryParse(parts.ElementAtOrDefault(2) ?? "0", CultureInfo.InvariantCulture, out float size))
                    BaseScreen.m_lstMultiLangualData.TryAdd(parts[0], new(text, size));
            }
        }

        public static string? GetValueText(string key) => BaseScreen.m_lstMultiLangualData.GetValueOrDefault(key)?.m_strText;
        public static float GetFontSizeofText(string key) => Math.Max(0, BaseScreen.m_lstMultiLangualData.GetValueOrDefault(key)?.m_fFontSize ?? 0);
    }
}

/// <summary>A text of older menus, and how large it is written; 0: as usual.</summary>
public sealed record MultiLangualObject(string m_strText, float m_fFontSize);
