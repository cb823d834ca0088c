namespace Velda.Slack;

/// <summary>A message to the team's chat, with the names that the service knows.</summary>
public class Payload
{
    public string channel = "", username = "", text = "", icon_emoji = "", icon_url = "";
    public List<Attachment> attachments = [];
}

/// <summary>A block below a message.</summary>
public class Attachment
{
    public string fallback = "", color = "", pretext = "", author_name = "", author_link = "", author_icon = "";
    public string title = "", title_link = "", text = "";
    public List<Field> fields = [];
    public string image_url = "", thumb_url = "", footer = "", footer_icon = "", ts = "";

    /// <summary>The fields that have markup.</summary>
    public List<string> mrkdwn_in = [];
}

/// <summary>A cell of a block's table.</summary>
public class Field
{
    public string title = "", value = "", @short = "";
}
