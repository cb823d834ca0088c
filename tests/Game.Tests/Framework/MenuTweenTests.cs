/*
 * Checks how menu parts slide, fade or scale in and out. The first test hands three parts to a
 * MenuTweenManager and watches them come in one after another; the second calls Hide and Show on a
 * single part, cutting the first short. Add places each part at x = 10, the place a slide has to
 * return to.
 */
using System.Numerics;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class MenuTweenTests : ScreenTest
{
    readonly List<string> m_heard = [];

    MenuTween Add(Transform parent, MenuTween.AnimationType type, float y = 0f)
    {
        var node = new SceneNode("part", parent);
        // A resting place other than zero shows that a slide is measured from where the part
        // stands.
        node.Transform.LocalPosition = new Vector3(10f, y, 0f);
        node.AddComponent<Widget>();
        var tween = node.AddComponent<MenuTween>();
        tween.SetAnimationType(type);
        return tween;
    }

    [Fact]
    public void PartsOfASetFollowOneAnother()
    {
        var menu = new SceneNode("menu", Root.Transform).AddComponent<MenuTweenManager>();
        var parts = Enumerable.Range(0, 3).Select(_ => Add(menu.Transform, MenuTween.AnimationType.Slide)).ToArray();
        foreach (var part in parts) part.SetSlideAnchor(MenuTween.SlideAnchor.Left);
        menu.MenuTweenSetList.Add(new MenuTweenManager.MenuTweenSet(parts, tweensInterval: true));

        // Puts the parts where their slide begins, 384 units to the left: 10 - 384 = -374. Show
        // then brings them back to 10.
        menu.WaitToShow();
        Assert.All(parts, part => Assert.Equal(10f - 384f, part.Transform.LocalPosition.X));
        menu.Show(() => m_heard.Add("shown"));
        // Short steps, so that the small gaps between the starts show up. The first part is
        // furthest to the right by now, so sorting by x gives the reverse order. Parts still side
        // by side would keep their old order in the sort and fail here.
        Loop.Run(0.15f, 0.01f);
        Assert.Equal(parts.Reverse(), parts.OrderBy(part => part.Transform.LocalPosition.X));
        Assert.Empty(m_heard);
        Loop.Run(0.2f, 0.01f);
        Assert.Equal(["shown"], m_heard);
        Assert.All(parts, part => Assert.Equal(10f, part.Transform.LocalPosition.X));
    }

    [Theory]
    [InlineData(MenuTween.AnimationType.Fade)]
    [InlineData(MenuTween.AnimationType.Puni)]
    public void AShowTakesTheHidesPlaceAndBothEndWhereTheySay(MenuTween.AnimationType type)
    {
        var part = Add(Root.Transform, type);
        // Cut short by Show after 0.1 s, so its callback is dropped and "lost" is not heard.
        part.Hide(() => m_heard.Add("lost"));
        Loop.Run(0.1f);
        part.Show(() => m_heard.Add("shown"));
        Loop.Run(0.5f);
        // Whatever the unfinished Hide had done to alpha or scale must be made good again.
        Assert.Equal((1f, Vector3.One), (part.Alpha, part.Transform.LocalScale));
        part.Hide(() => m_heard.Add("hidden"));
        Loop.Run(0.5f);
        Assert.Equal(["shown", "hidden"], m_heard);
        // One type hides by alpha and the other by scale. The product is close to zero when either
        // of them is, so one check serves both.
        Assert.True(part.Alpha * part.Transform.LocalScale.X < 0.001f);
    }
}
