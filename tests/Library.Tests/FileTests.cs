/*
 * Checks what touches the disk: save files and their key, raw files, paths, folders and started
 * programs, followed by some text and number helpers. xUnit creates a new instance for each test,
 * so each one works in its own temporary folder, which Dispose deletes. The constructor also
 * points the static DataFolder.Path into that folder, because the save functions keep their key
 * there.
 */
using System.Text;
using DvkLibrary;
using Velda.Engine;
using Xunit;

namespace Velda.Library.Tests;

public sealed class FileTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("velda-library-").FullName;

    /// <summary>
    /// This sets the path without creating the folder, so a save must be able to create it. The
    /// folder field has its value by now, as field initializers run before the constructor.
    /// </summary>
    public FileTests() => DataFolder.Path = Path.Join(m_folder, "data");

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    /// <summary>
    /// Neither level exists at the start, so saving has to create both.
    /// </summary>
    string Save => Path.Join(m_folder, "deep", "Data");

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, false)]
    public void A_text_comes_back_as_it_was_saved(bool isEncode, bool isEncrypt)
    {
        const string Text = "{\"name\":\"ゼク\r\n<&>\"}";
        CSaveData.save(Text, Save, "名前?>", isEncode, isEncrypt);
        // The slash at the end must lead to the same file as the folder without it.
        Assert.Equal(Text, CSaveData.load<string>(Save + "/", "名前?>", isEncode, isEncrypt));

        var file = Assert.Single(Directory.GetFiles(Save));
        // The encoded name is the Base64 form of its UTF-8 bytes. The plain name holds ? and >,
        // which Windows does not allow in file names.
        Assert.Equal(isEncode ? "5ZCN5YmNPz4=" : "名前?>", Path.GetFileName(file));
        CSaveData.delete(Save, "名前?>", isEncode);
        Assert.Empty(Directory.GetFiles(Save));
        Assert.Null(CSaveData.load<string>(Save, "名前?>", isEncode, isEncrypt));

        CSaveData.save(Text, Save, "名前?>", isEncode, isEncrypt);
        // Reading with the wrong encryption setting gives null and also renames the file to
        // .damaged. A later load with the right setting would no longer find it under its name.
        Assert.Null(CSaveData.load<string>(Save, "名前?>", isEncode, !isEncrypt));
        Assert.Equal([file + ".damaged"], Directory.GetFiles(Save));
    }

    [Fact]
    public void Save_files_are_XML_under_a_key_that_only_the_owner_can_read()
    {
        CSaveData.save("a", Save, "name");
        var key = Path.Join(DataFolder.Path, "save.key");
        var secret = File.ReadAllText(key);
        Assert.Matches("^[a-z]{48}$", secret);
        // Unix file modes are not supported on Windows, so the check is limited to other systems.
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(key));

        // The key file holds 48 letters: the first 32 are the key and the last 16 the vector.
        var xml = RijndaelCryptor.Decode(File.ReadAllBytes(Directory.GetFiles(Save)[0]), secret[..32], secret[32..]);
        // The comparison is with the end alone, because an XML declaration may stand before the
        // element.
        Assert.EndsWith("<string>a</string>", Encoding.UTF8.GetString(xml));
    }

    /// <summary>
    /// The first key has 47 letters, one too few. The second has the right length, but its last
    /// byte is outside a to z, so checking the length alone would not be enough.
    /// </summary>
    [Theory]
    [InlineData("abcdefghijklmnopqrstuvwxyzabcdefghijklmnopqrstu")]
    [InlineData("abcdefghijklmnopqrstuvwxyzabcdefghijklmnopqrstu\u00ff")]
    public void A_damaged_key_makes_room_for_a_new_one(string damaged)
    {
        var key = Path.Join(Directory.CreateDirectory(DataFolder.Path).FullName, "save.key");
        // Latin-1 writes one byte for each character; UTF-8 would turn the last one into two and
        // change the length as well.
        File.WriteAllBytes(key, Encoding.Latin1.GetBytes(damaged));
        CSaveData.save("a", Save, "name");
        Assert.Equal("a", CSaveData.load<string>(Save, "name"));
        Assert.True(File.Exists(key + ".damaged"));
    }

    [Fact]
    public void A_save_that_fails_keeps_the_earlier_content_and_says_so()
    {
        CSaveData.save("old", Save, "name", isEncode: false);
        // A folder in the place of name.new makes the save fail before it touches the file itself,
        // which is why "old" can still be read.
        Directory.CreateDirectory(Path.Join(Save, "name.new"));
        var warnings = new List<LogEntry>();
        Log.Written += warnings.Add;
        CSaveData.save("new", Save, "name", isEncode: false);
        // The step comes before the handler is taken off, so that an entry delivered by the loop
        // still arrives.
        Loop.Step(0);
        Log.Written -= warnings.Add;
        Assert.Equal("old", CSaveData.load<string>(Save, "name", isEncode: false));
        Assert.Contains(warnings, entry => entry.Kind == LogKind.Warning && entry.Text.Contains("name"));
    }

    [Fact]
    public void Raw_files_hold_bytes_or_a_text_behind_its_length()
    {
        // These two bytes are one Japanese letter in EUC-JP. As TYPE_BYTE they are written
        // unchanged; as TYPE_STRING they are decoded first and written as the length 3 and three
        // UTF-8 bytes.
        byte[] data = [0xA4, 0xA2];
        var path = Path.Join(m_folder, "raw");
        CUtility.saveData(data, path, DATA_TYPE.TYPE_BYTE, ENCODE_TYPE.ENCODE_UTF_8);
        Assert.Equal(data, CUtility.readSaveData(path));
        Assert.Equal(2, CUtility.getFileSize(path));
        CUtility.saveData(data, path + ".txt", DATA_TYPE.TYPE_STRING, ENCODE_TYPE.ENCODE_EUC_JP);
        Assert.Equal("あ", CUtility.readSaveData(path + ".txt"));
        Assert.Equal([3, 0xE3, 0x81, 0x82], File.ReadAllBytes(path + ".txt"));
        Assert.Null(CUtility.readSaveData(path + "?"));
        Assert.False(CUtility.isExistFileCheck(path + "?"));
    }

    [Fact]
    public void Comma_separated_rows_are_split_plainly()
    {
        // The leading space and the carriage return go, and the final line break adds no row. An
        // empty text still gives one row with one empty field.
        Assert.Equal([["a", "b"], ["c"]], CUtility.parseCsvData(" a,b\r\nc\n"));
        Assert.Equal([[""]], CUtility.parseCsvData(""));
        // A comma splits even between quotation marks, and a backslash before a quotation mark
        // disappears.
        Assert.Equal([["", "b\""], ["x\"y"]], CUtility.parseCsvData("\"a,b\"\nx\\\"y"));
        // A row that is a single quotation mark comes back as null, and so does the row after it.
        // Callers must expect null rows in an array of full length.
        Assert.Equal([["a"], null, null], CUtility.parseCsvData("a\n\"\nb"));
    }

    [Fact]
    public void Joined_paths_stay_below_their_first_part()
    {
        Assert.Equal("Sound/Voice/a.acb", PathUtils.Combine("Sound", "", "Voice\\a.acb"));
        // Path.Combine would drop the first part when the second begins with a slash; here the
        // second is appended. In the next line the first ".." returns to /data and the next would
        // leave it, which throws.
        Assert.Equal("/data/x/etc/passwd", PathUtils.Combine("/data/x/", "/etc/passwd"));
        Assert.Throws<ArgumentException>(() => PathUtils.Combine("/data", "a/../../b"));
        Assert.Equal("ui/icon", PathUtils.RelativeToResourcesPath("Assets/Resources/ui/icon.png"));
        // The ending is cut from the folder name as well as from the file name.
        Assert.Equal("a/b", PathUtils.GetPathWithoutExtension("a.png/b.png"));
        Assert.Equal("myfilenamev2", PathUtils.RemoveInvalidVariableStrings("my-file name.v2"));
    }

    [Fact]
    public void Removing_a_folder_spares_what_links_lead_to()
    {
        var kept = Directory.CreateDirectory(Path.Join(m_folder, "kept")).FullName;
        File.WriteAllText(Path.Join(kept, "file"), "");
        var folder = DirectoryUtils.SafeCreateDirectory(Path.Join(m_folder, "a/b"))!.FullName;
        // A deletion that followed the link would empty the kept folder. Both cases are tested, a
        // link inside the deleted folder and a link given as the path itself, and the file must
        // outlive them.
        Directory.CreateSymbolicLink(Path.Join(folder, "link"), kept);
        DirectoryUtils.Delete(Path.Join(m_folder, "a"));
        Assert.False(Directory.Exists(folder));

        var link = Path.Join(m_folder, "link");
        Directory.CreateSymbolicLink(link, kept);
        DirectoryUtils.Delete(link);
        Assert.False(Path.Exists(link));
        Assert.True(File.Exists(Path.Join(kept, "file")));
    }

    [Fact]
    public void Programs_get_their_arguments_as_they_are()
    {
        Assert.Equal("\"1\" \"a b\"", ProcessUtils.CreateArguments(1, "a b"));
        // Spaces, quotation marks and a dollar sign would be split or replaced if the name passed
        // through a shell or were joined into one line without care. The test needs the touch
        // program of Unix systems.
        var file = Path.Join(m_folder, "a \"b\" $c");
        // Start returns while the program is still running, so the file can be looked for only
        // after it has ended.
        ProcessUtils.Start("touch", file)!.WaitForExit();
        Assert.True(File.Exists(file));
    }

    [Fact]
    public void Numbers_are_rounded_limited_and_counted()
    {
        // Rounding up goes away from zero, so -1.21 becomes -1.3. The float 1.2 is slightly above
        // 1.2, and a plain ceiling in double precision would make it 1.3.
        Assert.Equal([1.3f, -1.3f, 1.2f], [CUtility.toRoundUp(1.21f, 1), CUtility.toRoundUp(-1.21f, 1), CUtility.toRoundUp(1.2f, 1)]);
        // Rounding down goes towards zero, and halves go away from zero: 2.5 gives 3, where
        // Math.Round gives 2 by default.
        Assert.Equal([-1.2f, 3f, -3f], [CUtility.toRoundDown(-1.29f, 1), CUtility.toRound(2.5f, 0), CUtility.toRound(-2.5f, 0)]);
        // The limits are in the wrong order, 10 below and 0 above, and the lower one wins.
        Assert.Equal(10, CUtility.limitValue(5, 10, 0));
        Assert.Equal([0.5f, 1, 0], new[] { 127.5f, 300, -5 }.Select(CUtility.getAdjustConversion_255To1));
    }

    [Fact]
    public void Dates_and_numbers_are_written_the_games_way()
    {
        var date = new DateTime(2024, 3, 5, 9, 7, 3);
        Assert.Equal(
            ["2024/03/05 09:07:03", "2024年3月5日 09:07", "03/05 09:07"],
            [date.ToPattern(), date.ToFullDateTimePattern2(), date.ToMiddleDateTimePattern()]);
        // Numbers get separators, other values their usual text, and null an empty text.
        Assert.Equal(["1,234,567", "0", "text", ""], new object?[] { 1234567, 0, "text", null }.Select(ObjectExtensions.FormatWithComma));
        // Each property is written with a comma in front, so the text begins with one.
        Assert.Equal(",Length:2", new { Length = 2 }.ToStringReflection());
    }
}
