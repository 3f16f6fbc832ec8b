/*
 * Checks the way from template XML to living objects: what is filled, which mistakes are told and
 * where, how scenes and templates refer to each other, and where a panel ends up. The tests make a
 * Stage first, compile through TemplateAssets, look at its errors, and then fetch a template by
 * name. Where they change something or need a finished object they take a copy, since the fetched
 * one is kept and shared.
 */
using Xunit;

namespace Engine.Tests;

public class TemplateTests
{
    /// <summary>
    /// The one sprite the example may use; its name has to be the one written in the template.
    /// </summary>
    private static readonly Sprite star = new("common/star", new Texture("common/star", 1, 1), new Rect(0, 0, 1, 1));

    [Fact]
    public void TheExampleFillsItsDialog()
    {
        _ = new Stage();
        // The example is read from beside the test assembly, so its files must be copied there by
        // the build.
        var assets = new TemplateAssets(Path.Combine(AppContext.BaseDirectory, "Templates/Example"), star);
        Assert.Empty(assets.Errors);

        var dialog = assets.Get<SceneObject>("ExampleDialog").Copy().GetComponent<ExampleDialog>()!;
        // Max comes from the template, while Min is the 1 that Limits starts with.
        Assert.Equal((PopupType.Smooth, 20, 1), (dialog.PopupType, dialog.Limits.Max, dialog.Limits.Min));
        Assert.Equal(("Example/title", "Example/intro"), (dialog.SceneObject.Children[0].GetComponent<Label>()!.Term, dialog.IntroText.Term));
        Assert.Equal((40, Color.Black), (dialog.IntroText.Size, dialog.IntroText.Color));
        Assert.Equal([1, 1, 0.5f], dialog.Stars.Select(picture => picture.Color.A));
        Assert.All(dialog.Stars, picture => Assert.Same(star, picture.Sprite));
        // A member of type Transform gets the one that belongs to the element's object.
        Assert.Same(dialog.SceneObject.Find("Rows")!.Transform, dialog.Rows);
        Assert.Equal((560, 220), (dialog.Rows.Rect.Width, dialog.Rows.Rect.Height));
        Assert.Equal(8, dialog.SceneObject.Find("Rows")!.GetComponent<VerticalGroup>()!.Spacing);
        Assert.Equal(["music", "voices"], dialog.Categories.Select(category => category.Name));
        Assert.Equal(["hello", "you"], dialog.Categories[1].Clips);
        Assert.Equal([1, 0.5f], dialog.Categories[0].Levels!);

        // One element fills two members of different types: its Button goes to one, its object to
        // the other.
        Assert.Same(dialog.No.SceneObject, dialog.CloseButton);
        Assert.Equal(("No", "NoText", "Cross"), (dialog.NoText.Text, dialog.NoText.Name, dialog.NoText.SceneObject.Children[0].Name));

        // The hint is filled in as a template and stays one when the dialog is copied; only
        // CopyObject makes a living hint.
        Assert.True(dialog.HintTemplate.SceneObject.IsTemplate);
        var hint = (ExampleHint)dialog.HintTemplate.CopyObject(dialog.SceneObject);
        // The copy's label is the one below the copy, not the one in the template it was made
        // from.
        Assert.Same(hint.SceneObject.Children[0].GetComponent<Label>(), hint.Label);

        dialog.Yes.Clicked.Raise();
        dialog.No.Clicked.Raise();
        // The calls are logged in the order in which the clicks make them.
        Assert.Equal(["sound 20001", "yes", "no"], dialog.Log);
    }

    [Fact]
    public void EveryMistakeIsToldWithItsPlace()
    {
        _ = new Stage();
        // One folder with many mistakes at once, to show that none hides the others, not even the
        // file that isn't proper XML. No sprites are given here, which is why common/star, right
        // in the example, is a mistake. The style tiny stands only in Rows/Sheet.xml and is still
        // unknown to Faulty.xml in the folder above.
        var assets = TemplateAssets.From(
            ("Faulty.xml", """
                <template name="Faulty" component="ExampleDialog" popupType="Slow" Limits.Most="3">
                  <txt text="?"/>
                  <text id="IntroText" colour="red" color="redd" fontSize="big" style="tiny"/>
                  <text id="NoText" term="Example/titel"/>
                  <panel id="Rows" size="1 2 3" at="upper left" component="ExampleLst"/>
                  <image id="Stars" sprite="common/star"/>
                  <image id="YesButton" component="ExampleList" row="template:ExampleRwo"/>
                  <button id="NoButton" click="OnClickMaybe; PlaySound(loud)"/>
                  <button id="NoButton" Lable.text="No"/>
                  <panel id="Nothing"><add type="ExampleHint" label="#Hint"/></panel>
                  <item in="Categories" Name="music"><item in="Sounds"/></item>
                  <column><text text="How high?"/></column>
                  <panel animation="Wave"/>
                </template>
                """),
            ("Broken.xml", "<template name='Broken'>\n<panel>\n</template>"),
            ("Wave.xml", "<animation name='Wave'><state name='Up'><move path='Hand.Active'><key value='true'/></move></state></animation>"),
            ("Parts.xml", "<sheet>\n<part name='Leave'><button id='LeaveButton' click='Leave'/></part>\n<part name='Red' is='image' color='reddish'/></sheet>"),
            ("User.xml", "<template name='User'>\n<panel>\n<Leave/></panel><Red/>\n<Leave/></template>"),
            ("Rows/Row.xml", "<template name='Row'><Loop/></template>"),
            ("Rows/Sheet.xml", "<sheet><part name='Loop'><Loop/></part><style name='tiny'/><color/></sheet>"));

        Assert.Equal(
            """
            Broken.xml(3): error: The 'panel' start tag on line 2 position 2 does not match the end tag of 'template'. Line 3, position 3.
            Faulty.xml(1): error: Limits has no member Most that can be filled.
            Faulty.xml(1): error: "Slow" stands where there must be one of Quick, Smooth.
            Faulty.xml(1): error: ExampleDialog needs Stars (list of Picture). Which element has id="Stars[]"?
            Faulty.xml(1): error: ExampleDialog needs HintTemplate (ExampleHint). Which element has id="HintTemplate"?
            Faulty.xml(2): error: There is no element or template txt. Is "text" meant?
            Faulty.xml(3): error: There is no style tiny.
            Faulty.xml(3): error: <text> has no attribute colour. Is "Color" meant?
            Faulty.xml(3): error: There is no colour redd.
            Faulty.xml(3): error: "big" stands where there must be a number.
            Faulty.xml(4): error: There is no term Example/titel. Is "Example/title" meant?
            Faulty.xml(5): error: There is no component ExampleLst. Is "ExampleList" meant?
            Faulty.xml(5): error: "1 2 3" stands where there must be 2 numbers.
            Faulty.xml(5): error: "upper left" stands where there must be center, or one of left, center, right and one of top, middle, bottom; stretch fills where none is named.
            Faulty.xml(6): error: ExampleDialog.Stars is a list: write "Stars[]".
            Faulty.xml(6): error: There is no Sprite common/star.
            Faulty.xml(7): error: YesButton must be a Button, but <image> has Picture, ExampleList.
            Faulty.xml(7): error: There is no template ExampleRwo.
            Faulty.xml(8): error: No component above has a method OnClickMaybe that this event can call. Is "OnClickYes" meant?
            Faulty.xml(8): error: "loud" stands where there must be a number.
            Faulty.xml(9): error: <button> has no component, record or inner object Lable. Is "Label" meant?
            Faulty.xml(9): error: ExampleDialog.noButton is filled already, in Faulty.xml(8).
            Faulty.xml(10): error: No component above has a member Nothing that can be filled; name="Nothing" only names the object.
            Faulty.xml(10): error: There is no object Hint here.
            Faulty.xml(11): error: Category has no member Sounds that can be filled.
            Faulty.xml(12): error: <text> needs a height here, or <column> controlsHeight="true", which gives each the height of its content.
            Faulty.xml(13): error: The animation Wave does not fit: state "Up": there is no object for "Hand.Active".
            Parts.xml(3): error: There is no colour reddish.
            Rows/Sheet.xml(1): error: <color> needs a name.
            Rows/Sheet.xml(1): error: Loop contains itself.
            User.xml(3): error: No component above has a member LeaveButton that can be filled; name="LeaveButton" only names the object. It comes from Parts.xml(2).
            User.xml(3): error: No component above has a method Leave that this event can call. It comes from Parts.xml(2).
            User.xml(4): error: No component above has a member LeaveButton that can be filled; name="LeaveButton" only names the object. It comes from Parts.xml(2).
            User.xml(4): error: No component above has a method Leave that this event can call. It comes from Parts.xml(2).
            """,
            string.Join('\n', assets.Errors));
        // A template with mistakes can still be loaded, and then shows them in a label of its own.
        Assert.Contains("colour", assets.Get<SceneObject>("Faulty").Find("Mistakes")!.GetComponentBelow<Label>(true)!.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void ASceneIsWholeAndTemplatesMayReferToEachOther()
    {
        var stage = new Stage();
        // The button names Guest before it is declared, and Guest isn't active, so neither the
        // order nor the state of objects may matter to a reference.
        var assets = TemplateAssets.From(
            ("Scene.xml", """
                <scene name="Hall">
                  <camera name="Eye" pos="0 1 -10" angle="10 0 0" fieldOfView="40" layers="Near Far"/>
                  <canvas name="Board" camera="#Eye" layer="Far">
                    <button name="Leave" click="#Guest.OnClick"/>
                    <column controlsHeight="true"><image name="Line" height="30"/></column>
                  </canvas>
                  <object name="Guest" component="ExampleRow" nameText="#Words" active="false"><text name="Words"/></object>
                </scene>
                """),
            ("One.xml", """<template name="One" component="Partner" other="template:Two"/>"""),
            ("Two.xml", """<template name="Two" component="Partner" other="template:One"/>"""));
        Assert.Empty(assets.Errors);

        var hall = assets.Get<SceneTemplate>("Hall");
        stage.Scenes.Add(hall.Name, hall.Roots, false);
        var canvas = stage.FindComponent<Canvas>()!;
        Assert.Same(stage.FindComponent<Camera>(), canvas.Camera);
        // Only the canvas names the layer, and its child has it too.
        Assert.Equal(("Far", 40), (canvas.SceneObject.Children[0].Layer, canvas.Camera!.FieldOfView));
        // In a column that controls heights, the height becomes the preferred one of a
        // LayoutElement.
        Assert.Equal(30, canvas.SceneObject.Find("Line")!.GetComponent<LayoutElement>()!.PreferredHeight);
        canvas.GetComponentBelow<Button>()!.Clicked.Raise();
        // Guest is inactive, so the search has to include such objects. The click still reached
        // its private method.
        Assert.Equal(1, stage.FindComponent<ExampleRow>(true)!.Clicks);

        var one = assets.Get<SceneObject>("One").GetComponent<Partner>()!;
        // Each template names the other, and the way there and back ends at the very same object.
        Assert.Same(one, one.Other.Other);
    }

    /// <summary>
    /// The result is left, bottom, width and height within 400 by 200, counted upwards from the
    /// lower left. Insets of four go left, top, right, bottom: at the right with width 30 and '0 10
    /// 5 20', x is 400 - 5 - 30 = 365, y is 20 and the height 200 - 10 - 20 = 170. A stretched
    /// panel ignores its size, and an attribute of its own outweighs the style, so bar with size
    /// 100 50 is 50 high and not 60.
    /// </summary>
    [Theory]
    [InlineData("", "0 0 400 200")]
    [InlineData("size='100 50'", "150 75 100 50")]
    [InlineData("at='top' height='60'", "0 140 400 60")]
    [InlineData("at='top left' size='100 50' pos='10 -20'", "10 130 100 50")]
    [InlineData("at='top left' size='100 50' pos='10 -20' pivot='0.5 0.5'", "10 130 100 50")]
    [InlineData("at='right' width='30' inset='0 10 5 20'", "365 20 30 170")]
    [InlineData("at='stretch' size='100 50' inset='10 20'", "10 20 380 160")]
    [InlineData("anchors='0 0 0.5 1' inset='10'", "10 10 180 180")]
    [InlineData("anchors='0.25 0 0.25 0' size='100 50' pivot='0 0'", "100 0 100 50")]
    [InlineData("style='bar'", "0 140 400 60")]
    [InlineData("style='bar' size='100 50'", "150 150 100 50")]
    public void APlaceIsWhereItsAttributesSay(string attributes, string rect)
    {
        _ = new Stage();
        var assets = TemplateAssets.From(("Place.xml", $"""
            <sheet>
              <style name="bar" at="top" height="60"/>
              <template name="Place" size="400 200" pivot="0 0"><panel {attributes}/></template>
            </sheet>
            """));
        Assert.Empty(assets.Errors);
        var place = assets.Get<SceneObject>("Place").Copy().Children[0].Transform;
        // The position is that of the pivot and Rect.Min counts from there, so the sum is the
        // corner for any pivot. The parent's pivot of 0 0 puts its origin in its own corner.
        var corner = place.LocalPosition + new System.Numerics.Vector3(place.Rect.Min, 0);
        Assert.Equal(rect, FormattableString.Invariant($"{corner.X:0.##} {corner.Y:0.##} {place.Rect.Width:0.##} {place.Rect.Height:0.##}"));
    }
}
