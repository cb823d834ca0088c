Console.WriteLine("Velda");
