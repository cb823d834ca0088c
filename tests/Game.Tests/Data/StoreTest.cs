using System.Text;
using Common;
using Fibra;
using Velda.Engine;
using Velda.Tests;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>
/// The stores, empty, with save files for one test, and a server that answers as the test says.
/// </summary>
public abstract class StoreTest : ScreenTest
{
    sealed class Server : RequestHandler
    {
        public readonly Queue<Action<FUNCTIONS, AnswerWriter>> Answers = [];
        protected override void NotServed(FUNCTIONS request, AnswerWriter answer) => Answers.Dequeue()(request, answer);
    }

    static readonly Packer s_packer = new(new string('k', 32));

    readonly string m_folder = Directory.CreateTempSubdirectory().FullName;
    readonly string m_usualFolder = DataFolder.Path;
    readonly Server m_handler = new();
    readonly TestServer m_server;

    protected readonly List<string> Warnings = [];

    protected StoreTest()
    {
        DataFolder.Path = m_folder;
        SaveDataManager.Delete();
        MngUserData.Init();
        MngLoadInfo.RegisterNotify();
        MngLoadInfo.InitProtocolData();
        TimeManager.init();
        m_server = new TestServer(s_packer, m_handler);
        Protocol.ClientProtocol.getEngine().Packer = s_packer;
        Protocol.Clear(m_server.Url);
        Log.Written += Listen;
    }

    public override void Dispose()
    {
        Log.Written -= Listen;
        Protocol.ClientProtocol.Cancel();
        m_server.Dispose();
        DataFolder.Path = m_usualFolder;
        SaveDataManager.Delete();
        Directory.Delete(m_folder, recursive: true);
        base.Dispose();
    }

    void Listen(LogEntry entry)
    {
        if (entry.Kind == LogKind.Warning) Warnings.Add(entry.Text);
    }

    /// <summary>The answer to the next request.</summary>
    protected void Answer(Action<AnswerWriter> write) => m_handler.Answers.Enqueue((_, answer) => write(answer));

    /// <summary>Refuses the next request.</summary>
    protected void Refuse() => m_handler.Answers.Enqueue(static (_, _) => throw new RefusedException(RESULT_CODE.ERROR_GENERIC));

    protected int RequestCount => m_server.Forms.Count;

    /// <summary>What the last request said.</summary>
    protected string LastFields =>
        Encoding.UTF8.GetString(Convert.FromBase64String(WebForm.Parse(Encoding.ASCII.GetBytes(m_server.Forms[^1]))["param"]!));

    /// <summary>Sends something and waits until its callback has run.</summary>
    protected static void Await(Action<Action> send)
    {
        var isDone = false;
        send(() => isDone = true);
        Until(() => isDone);
    }

    protected static void Until(Func<bool> condition)
    {
        for (var i = 0; i < 5_000 && !condition(); i++)
        {
            Loop.Step(0.01f);
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }

    /// <summary>The player reads the message that tells of a failure, and confirms.</summary>
    protected static void ConfirmError()
    {
        Until(ErrorDialogManager.Instance.IsOpened);
        Loop.Run(0.5f);
        ErrorDialogManager.Instance.GetDialog(ErrorDialogManager.DialogType.Dialog1)!.CloseByAndroidBackKey();
    }

    /// <summary>The player answers the open message of a failure by trying again.</summary>
    protected static void Retry() =>
        ErrorDialogManager.Instance.GetDialog(ErrorDialogManager.DialogType.Dialog1)!.m_OnClickEvent3!();

    /// <summary>Messages that come without having been asked for.</summary>
    protected static void Push(Action<AnswerWriter> write)
    {
        var answer = new AnswerWriter();
        write(answer);
        Assert.True(Protocol.ClientProtocol.dispatch(answer.Text, 0, null));
    }
}
