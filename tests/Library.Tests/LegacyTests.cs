/*
 * Checks downloads, asset bundles, sound, touch and the keyboard by driving the engine by hand.
 * The constructor starts a small web server on the local machine that echoes the requested address
 * and counts requests, so a test can tell a download from a cached answer. Time passes only when a
 * test calls heartbeat, Loop.Step or Loop.Run. Sound and loop state is static, so Dispose clears
 * it for the next test.
 */
using System.Net;
using System.Numerics;
using DvkLibrary;
using Velda.Engine;
using Xunit;

namespace Velda.Library.Tests;

public sealed class LegacyTests : IDisposable
{
    readonly HttpListener m_server;
    readonly string m_address;
    /// <summary>
    /// The server raises this on its own thread, hence Interlocked. It does so before answering, so
    /// whoever has an answer finds its request already counted.
    /// </summary>
    int m_requests;

    public LegacyTests()
    {
        // A port in use makes Start throw, and the next one is tried. At 47200 the filter no
        // longer matches and the exception leaves the constructor, so the search cannot go on
        // without end.
        for (var port = 47100; ; port++)
        {
            m_address = $"http://127.0.0.1:{port}/";
            // One that could not start is closed for good.
            m_server = new HttpListener { Prefixes = { m_address } };
            try
            {
                m_server.Start();
                break;
            }
            catch (HttpListenerException) when (port < 47200)
            {
            }
        }
        // The task is not awaited, since it runs beside the test. Closing the listener ends the
        // pending wait with an exception, which stays in this task and does not fail the test.
        _ = Serve();
    }

    public void Dispose()
    {
        m_server.Close();
        Loop.Reset();
        CSoundManager.RemoveAllAudioClipInfo();
    }

    /// <summary>Answers with the address that was asked for; there is nothing under /missing.</summary>
    async Task Serve()
    {
        while (m_server.IsListening)
        {
            var context = await m_server.GetContextAsync();
            Interlocked.Increment(ref m_requests);
            // The raw address includes the query, which lets a test see the time parameter.
            var path = context.Request.RawUrl!;
            if (path.StartsWith("/missing")) context.Response.StatusCode = 404;
            else if (path.StartsWith("/bundle")) context.Response.OutputStream.Write(EmptyBundle());
            else context.Response.OutputStream.Write(System.Text.Encoding.UTF8.GetBytes(path));
            context.Response.Close();
        }
    }

    /// <summary>
    /// A bundle without entries, enough for the engine to store it and open it.
    /// </summary>
    static byte[] EmptyBundle()
    {
        var stream = new MemoryStream();
        Bundle.Write(stream, []);
        return stream.ToArray();
    }

    sealed class Access : CFileAccessEngine
    {
        public string Log = "";

        public bool RunUntil(WWW_STATE state)
        {
            // The first round is unconditional, because a new engine may be in the wanted state
            // before it has begun any work. After that both the state and the end of the current
            // access count. The limit of 2000 rounds turns a hanging download into a failed test.
            for (var i = 0; i < 2000 && (i == 0 || getState() != state || isAccessNow()); i++)
            {
                heartbeat();
                Thread.Sleep(1);
            }
            return getState() == state;
        }

        protected override void onConnectRetry(int count) => Log += count;

        protected override void onConnectFailer(string err) => Log += " failed";
    }

    [Fact]
    public void One_download_answers_everyone_who_asked_for_the_file()
    {
        var access = new Access();
        var answers = "";
        access.access(m_address + "a", Take, false, false);
        access.access(m_address + "a", Take, false, false);
        // With both flags set, the address gets the current day as a parameter, which the answer
        // of the server shows.
        access.access(m_address + "b", Take, true, true);
        Assert.True(access.RunUntil(WWW_STATE.READY));
        Assert.Equal($"/a /a /b?time={DateTime.Now:yyyyMMdd} ", answers);
        // Three callers caused two requests: the two for /a share one download, yet each gets its
        // own callback.
        Assert.Equal((2, 2), (access.getSeq(), m_requests));
        Assert.Empty(access.getAccessList());

        bool Take(CFileAccess result)
        {
            answers += System.Text.Encoding.UTF8.GetString(result.www!.Data) + " ";
            return true;
        }
    }

    [Fact]
    public void A_bundle_is_fetched_once_for_each_version()
    {
        // The path is static, so it is put back in the finally block even when an assertion fails.
        var usual = DataFolder.Path;
        DataFolder.Path = Directory.CreateTempSubdirectory().FullName;
        try
        {
            // The counter runs on through all three calls: the first downloads, the second finds
            // version 1 stored and adds nothing, and the new version makes a second request.
            Assert.Equal([1, 1, 2], [RequestsAfter(version: 1), RequestsAfter(version: 1), RequestsAfter(version: 2)]);
        }
        finally
        {
            Directory.Delete(DataFolder.Path, recursive: true);
            DataFolder.Path = usual;
        }

        int RequestsAfter(int version)
        {
            // A new engine for each call means that the stored bundle cannot come from the fields
            // of an earlier one.
            var (access, opened) = (new Access(), new List<Bundle>());
            access.accessAssetBundle(m_address + "bundle", version, got => opened.Add(got.assetBundle!), is_cache_only: true, _ => { });
            Assert.True(access.RunUntil(WWW_STATE.READY));
            Assert.Single(opened).Dispose();
            return m_requests;
        }
    }

    [Fact]
    public void A_file_that_cannot_be_had_is_tried_six_times_and_left_to_the_owner()
    {
        var access = new Access();
        access.access(m_address + "missing", null, false, true);
        Assert.True(access.RunUntil(WWW_STATE.RETRY_WAIT));
        // One first attempt and five retries make six requests. The numbers of the retries are
        // logged in turn, and the failure is reported once after them.
        Assert.Equal(("12345 failed", 6), (access.Log, m_requests));
        // The engine stays in RETRY_WAIT with the request in its list until the owner decides;
        // cancelling is what empties the list.
        access.cancelSend();
        Assert.Empty(access.getAccessList());
    }

    [Fact]
    public void A_version_list_tells_where_files_live()
    {
        CAssetBundleManager.init("http://host/");
        // Both rows name the same bundle, so two files need one download. Their versions differ,
        // and the 3 of the first row is the one kept.
        CAssetBundleManager.setVersionData([["a.png", "ui.assetbundle", "3", "a"], ["b.png", "ui.assetbundle", "4", "b"]]);
        Assert.Equal((1, 2), (CAssetBundleManager.getDLNum(), CAssetBundleManager.getInAssetBundleDataCount()));
        Assert.Equal(3, CAssetBundleManager.getVersion("ui"));
        Assert.Equal("http://host/ui.assetbundle", CAssetBundleManager.findAssetBundleDataFromFilePath("b.png")!.mUrl);
        // The list tells where the file lives, but nothing has been downloaded, so there is no
        // resource yet.
        Assert.Null(CAssetBundleManager.getResouceFromFilePath("b.png"));
    }

    [Fact]
    public void Music_takes_two_channels_and_effects_the_free_slots()
    {
        // The clip is silent and lasts one second, the time that the later steps are measured
        // against.
        var clip = SoundWave.Encode(new float[SoundMixer.SampleRate], 1);
        foreach (var name in new[] { "a", "b", "c" }) CSoundManager.AddAudioClipInfo(new CAudioClipInfo(name, clip));
        CSoundManager.PlayBgm("a");
        CSoundManager.PlayBgm("b");
        CSoundManager.PlayBgm("c");
        CSoundManager.PlayBgm("a");
        Assert.Equal(2, CSoundManager.IsPlayingBgmNum());

        // The group allows two effects at once, so the third of the three calls adds none. The
        // call without overlap leaves the count at 2 as well.
        CSoundManager.SeGroupSettings(new CSoundManager.SeGroupInfo("few", 2, 0.5f));
        3.Times(() => CSoundManager.PlaySe("c", "few"));
        CSoundManager.PlaySe("c", "few", isOverlap: false);
        Assert.Equal(2, CSoundManager.IsPlayingSeNum());

        CSoundManager.FadePlayBgm("a", 1, 0, 0.5f);
        Loop.Run(0.7f);
        Assert.Equal(1, CSoundManager.IsPlayingBgmNum());
        // 1.2 seconds have now passed, more than the clip lasts. The effects have run out, while
        // one piece of music still plays.
        Loop.Run(0.5f);
        Assert.Equal((1, 0), (CSoundManager.IsPlayingBgmNum(), CSoundManager.IsPlayingSeNum()));
        // One channel was playing before this call and none is after it, so removing a clip also
        // stops music.
        CSoundManager.RemoveAudioClipInfo("b");
        Assert.False(CSoundManager.IsPlayingBgm());
    }

    [Fact]
    public void A_press_becomes_a_drag_and_its_release_a_flick()
    {
        var camera = new SceneNode("camera").AddComponent<Camera>();
        camera.Size = Screen.Height / 2f;
        // A press becomes a drag at a distance of 30: the move to 129 is 29 away from the start
        // and does not count, the one to 131 does.
        CTouch.setParam(5, 30, camera);
        var states = new List<string>();
        Input.BeginTouch(new(100, 100));
        Step();
        Input.MoveTouch(new(100, 129));
        Step();
        Input.MoveTouch(new(100, 131));
        Step();
        // The last movement is 1 to the right and 19 up. The flick keeps the larger direction as 1
        // and the other as 0.
        Input.EndTouch(new(101, 150));
        Step();
        // A step without input shows that the state falls back to NONE while the drag mode stays
        // set after the release.
        Step();
        Assert.Equal(["PUSH False", "KEEP False", "KEEP True", "RELEASE True flick 0 1", "NONE True"], states);

        void Step()
        {
            // The loop must take in the input before CTouch.process evaluates it, and the states
            // are read after both.
            Loop.Step(0.1f);
            CTouch.process();
            var flick = CTouch.isFlick() ? $" flick {CTouch.getFlickDirX()} {CTouch.getFlickDirY()}" : "";
            states.Add($"{CTouch.getTouchState()} {CTouch.isDragMode()}{flick}");
        }
    }

    [Fact]
    public void A_keyboard_calls_back_when_the_text_is_confirmed()
    {
        var keyboard = new SceneNode("keyboard").AddComponent<CSoftwareKeyboard>();
        var text = "";
        keyboard.SetKeyboard("ab", CSoftwareKeyboard.KEYBOARD_TYPE.DEFAULT, () => text = keyboard.GetText());
        // Each input gets its own step, so the keys act one after another: "ab" loses its last
        // letter, gains the new one, and Enter runs the callback. The text stays empty until then.
        Input.PressKey(Key.Backspace);
        Loop.Step(0.1f);
        Input.Type("あ");
        Loop.Step(0.1f);
        Input.PressKey(Key.Enter);
        Loop.Step(0.1f);
        Assert.Equal("aあ", text);
    }
}
